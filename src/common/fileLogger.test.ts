/*
 * Takes a FileLogger through writing, rotating and packing, with a log store that unzips the
 * archive to compare names and texts.
 */
import { strFromU8, unzipSync } from "fflate";
import { FileLogger, setLogStore } from "./fileLogger";

test("full files become backups, the oldest goes, and all that is left is packed for the log store", async () => {
  const archives = new Map<string, Record<string, string>>();
  setLogStore(async (key, archive) => {
    const texts = Object.entries(unzipSync(archive)).map(([name, bytes]) => [name, strFromU8(bytes)]);
    archives.set(key, Object.fromEntries(texts));
    return `stored/${key}`;
  });
  const logger = new FileLogger({ maxSize: 10, backups: 2, folder: "logs" });

  logger.append("early\n");
  await logger.init();
  // Any two of these lines exceed the 10 allowed, so each gets its own file, and three files can't
  // hold all five.
  for (const line of ["second\n", "third\n", "fourth\n", "fifth\n"]) {
    logger.append(line);
    // Lets the queued write run; otherwise the lines would be gathered into one text.
    await Promise.resolve();
  }

  await expect(logger.compressAndUploadLogs("halvo/", "logs.zip")).resolves.toBe("stored/halvo/logs.zip");
  expect(archives.get("halvo/logs.zip")).toEqual({
    "log.txt": "fifth\n",
    "log.1.txt": "fourth\n",
    "log.2.txt": "third\n",
  });
});
