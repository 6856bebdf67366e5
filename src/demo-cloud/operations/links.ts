/*
 * Answers with the store's page, or with a short link that ends in the last eight characters of
 * the address's fixedId.
 */
import { websitePage } from "../household/website";
import { fixedId } from "../ids";
import { refuse } from "../refusal";
import type { Answers } from "./types";

export const linkOperations = (): Answers<"getShopifyUrl" | "shortenUrl"> => ({
  getShopifyUrl: () => ({ shopifyUrl: websitePage("store") }),

  shortenUrl({ url }) {
    if (!url) refuse("There is no address to shorten");
    return { shortUrl: `https://go.halvo.example/${fixedId(url).slice(-8)}` };
  },
});
