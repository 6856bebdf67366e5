import type { DemoCloud } from "../cloud";
import { fixedId } from "../ids";
import { refuse } from "../refusal";
import type { Answers } from "./types";

export const linkOperations = (cloud: DemoCloud): Answers<"getShopifyUrl" | "shortenUrl"> => ({
  getShopifyUrl: () => ({ shopifyUrl: `https://shop.halvo.example/?customer=${cloud.customer.userId}` }),

  shortenUrl({ url }) {
    if (!url) refuse("There is no address to shorten");
    return { shortUrl: `https://go.halvo.example/${fixedId(url).slice(-8)}` };
  },
});
