import { appAddress } from "@/platform/appAddress";

/** Scheme and host only: the rest of an address may hold what nobody else should see. */
export function originOf(address: string): string {
  const [, scheme, host] = /^([a-z][a-z\d+.-]*:)\/\/(?:[^/?#@]*@)?([^/?#]*)/i.exec(address) ?? [];
  return scheme ? `${scheme}//${host}` : "";
}

export const isSecure = (address: string | undefined): address is string =>
  address?.startsWith("https://") ?? false;

/** A page that comes with the app is a part of it, wherever that is served. */
export const isOwnPage = (address = ""): boolean => address.startsWith(`${appAddress}/`);

export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);

export const isPdf = (address: string): boolean => address.toLowerCase().endsWith(".pdf");
