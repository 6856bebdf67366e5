import { withoutQuery } from "./analytics/links";
import { logger } from "./logger";
import { VornixSdk } from "./sdk/vornixSdk";

/** A short address that leads to `url`, for sharing; an empty record when the cloud gives none. */
export async function shortenUrl(url: string): Promise<{ shortUrl?: string }> {
  // Whoever reads the query of a signed address, or the short one, can open the file: neither is logged.
  try {
    const answer = await VornixSdk.shortenUrl({ url });
    logger.debug("Shortened", withoutQuery(url));
    return answer;
  } catch (error) {
    logger.error(`Error occurred during shorten url for ${withoutQuery(url)}`, error);
    return {};
  }
}
