import { withoutQuery } from "./analytics/links";
import { logger } from "./logger";
import { VornixSdk } from "./sdk/vornixSdk";

/** A short address that leads to `url`, for sharing; an empty record when the cloud gives none. */
export async function shortenUrl(url: string): Promise<{ shortUrl?: string }> {
  let answer: { shortUrl?: string } = {};
  try {
    answer = await VornixSdk.shortenUrl({ url });
  } catch (error) {
    // The query of a signed address opens the file to everybody who reads it.
    logger.error(`Error occurred during shorten url for ${withoutQuery(url)}`, error);
  }
  logger.debug(answer);
  return answer;
}
