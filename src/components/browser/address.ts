/** Scheme and host only: the rest of an address may hold what nobody else should see. */
export function originOf(address: string): string {
  const [, scheme, host] = /^([a-z][a-z\d+.-]*:)\/\/(?:[^/?#@]*@)?([^/?#]*)/i.exec(address) ?? [];
  return scheme ? `${scheme}//${host}` : "";
}

export const isSecure = (address: string | undefined): address is string =>
  address?.startsWith("https://") ?? false;

export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);

export const isPdf = (address: string): boolean => address.toLowerCase().endsWith(".pdf");
