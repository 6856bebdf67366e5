import { VornixLogger } from "../logger";
import { VornixSdk } from "./vornixSdk";

const logger = new VornixLogger({ name: "S3Client" });

const SIGNATURE_MARKERS = ["AWSAccessKeyId", "Expires", "Signature"];

const PUBLIC_BUCKETS = [
  "vornix-dev-device-metadata",
  "vornix-dev2-device-metadata",
  "vornix-staging-device-metadata",
  "vornix-prod-device-metadata",
];

const isAddress = (text: string) => /^(https?|s3):\/\//.test(text) || text.includes("/");

function hasExpired(signedUrl: string): boolean {
  const expires = signedUrl.split("&").find((piece) => piece.includes("Expires"));
  const seconds = expires === undefined ? 0 : Number(expires.replace("Expires=", ""));
  // Unreadable seconds compare as false: such an address counts as valid.
  return Date.now() > seconds * 1000;
}

/** Makes addresses of pictures and clips in the cloud's storage loadable. */
export class S3Client {
  /** Resolves to null for what is no address and for a signed address that has expired. */
  async signUrl(url: unknown): Promise<string | null> {
    if (typeof url !== "string" || url.trim() === "") return null;
    if (!isAddress(url)) {
      logger.warn(`Invalid URL format for signing: ${url}`);
      return null;
    }
    const start = performance.now();
    if (SIGNATURE_MARKERS.some((marker) => url.includes(marker))) {
      const expired = hasExpired(url);
      logger.debug(`Signed URL check took: ${performance.now() - start}ms`);
      return expired ? null : url;
    }
    if (PUBLIC_BUCKETS.some((bucket) => url.includes(bucket))) return url;
    const signed = await VornixSdk.getPresignedS3Url(url);
    logger.debug(`Native getPresignedS3Url took: ${performance.now() - start}ms`);
    return signed;
  }
}

export const s3Client = new S3Client();
