/*
 * Checks how addresses of the content site's instructions are built and how requests coming back
 * from those pages are judged. The first tests go from what is being paired to an address, a note
 * behind the hash and the choice of showing a code. The later ones start from the page: an address
 * it wants to load, a link or a message. The functions get plain values and no page is opened; the
 * translations registered for the device names are the one thing set up beforehand.
 */
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import {
  decideLoad,
  EXIT_ADDRESS,
  getStep,
  instructionsAddress,
  mayOpenOutside,
  noteSubject,
  prefersCode,
  RETURN_ADDRESS,
  readMessage,
} from "./instructionPages";

const site = "https://content.halvo.example";
const base = { site, brand: "halvo", isDark: false };

// A model wins over the category, and a window camera shares the pages of ordinary cameras. The
// last row already has a query, so the mode is joined with "&" instead of "?".
test.each([
  [{ category: "plug" }, "/halvo/category/plug/instructions/powerDevice?mode=light"],
  [{ category: "window_camera" }, "/halvo/category/camera/instructions/powerDevice?mode=light"],
  [{ category: "camera", deviceModel: "HC-1" }, "/halvo/HC-1/installation-instructions/intro?mode=light"],
  [
    { category: "plug", urlPath: "instructions/confirmPairingMode?returnToApp=true" },
    "/halvo/category/plug/instructions/confirmPairingMode?returnToApp=true&mode=light",
  ],
])("instructions for %j", (subject, path) => {
  expect(instructionsAddress(base, subject)).toBe(site + path);
});

test.each([
  ["a chosen model", { deviceModel: "HC-1", type: "camera" }, "BT", [], true],
  ["one that has read it in vain", { deviceModel: "HC-1", type: "camera" }, "BT", ["QR_SCAN"], false],
  ["one in its own hotspot", { deviceModel: "HC-1", type: "camera" }, "AP", [], false],
  ["any camera, in the way of the catalogue", { type: "camera" }, "BT", [], false],
  ["one behind a window", { category: "window_camera", deviceModel: "HC-1" }, "BT", [], false],
  ["a plug", { deviceModel: "HP-1", type: "plug" }, "BT", [], false],
] as const)("a code is shown to %s: %j", (_name, subject, method, attemptedMethods, isShown) => {
  // The subject is spread last so that a row can replace the category. The plug keeps "camera" as
  // category and is turned down by its type alone.
  const prepared = { brand: "halvo", category: "camera", ...subject };
  expect(prefersCode({ method, attemptedMethods }, prepared)).toBe(isShown);
});

test("the pages are told which device is paired anew, or which kinds go by the category", async () => {
  await registeri18n(translations);
  const deviceTypes = ["air_purifier", "humidifier"];
  expect(noteSubject({ deviceTypes })).toBe("#air_purifier=Air%20purifier&humidifier=Humidifier");
  // The device wins over the kinds. No type follows, since the session has no pending model.
  expect(noteSubject({ deviceTypes, deviceId: "HALVO-1" })).toBe("#device=HALVO-1");
  expect(noteSubject({})).toBe("");
});

test.each([
  [EXIT_ADDRESS, "goOn"],
  [RETURN_ADDRESS, "leave"],
  [`${site}/halvo/category/plug/instructions/resetDevice`, "load"],
  ["https://elsewhere.example/", "load"],
  // The word alone doesn't make an address a safe one.
  ["http://evil.example/?https", "leave"],
  ["intent://scan", "leave"],
  ["js2ios://ready", "load"],
])("a page goes to %s: %s", (url, decision) => {
  expect(decideLoad({ url }, { site, staysOnPage: false })).toBe(decision);
});

test("pages that show everything in place load nothing, but still lead on", () => {
  const stays = { site, staysOnPage: true };
  expect(decideLoad({ url: `${site}/halvo/help` }, stays)).toBe("refuse");
  expect(decideLoad({ url: EXIT_ADDRESS }, stays)).toBe("goOn");
});

test("only web pages, calls and mails leave the app", () => {
  const addresses = [
    "https://a.example",
    "tel:1",
    "mailto:a@b.example",
    "http://a.example",
    "app-settings:",
    "file:///",
  ];
  // Those kept are https, tel and mailto; plain http is not among them.
  expect(addresses.filter(mayOpenOutside)).toHaveLength(3);
});

test("what a page says is read, and anything else ignored", () => {
  expect(readMessage('{"primaryBtnTap":"chooseProvider"}')).toEqual({ primaryBtnTap: "chooseProvider" });
  expect(readMessage('{"linkTapped":"https://a.example"}')).toEqual({ linkTapped: "https://a.example" });
  // The last two are valid JSON but no objects, so they give undefined, whereas "hello" fails in
  // the parser itself.
  for (const other of ['{"linkTapped":1}', '{"primaryBtnTap":"x"}', "null", '"text"'])
    expect(readMessage(other)).toBeUndefined();
  expect(() => readMessage("hello")).toThrow();
});

test("the step of an address", () => {
  expect(getStep(`${site}/halvo/category/plug/instructions/resetDevice?mode=dark`)).toBe("resetDevice");
  expect(getStep(`${site}/halvo/HC-1/intro`)).toBe("");
});
