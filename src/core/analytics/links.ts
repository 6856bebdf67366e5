import type { LinkLocation } from "./types";

interface ParsedLink extends LinkLocation {
  host: string;
}

const isWebProtocol = (protocol: string) => protocol === "http:" || protocol === "https:";

/** Reads a link by its text alone. What follows the slashes of the app's own scheme is all path. */
export function parseUrlFallback(url: string): ParsedLink {
  const protocol = /^[a-z][a-z0-9+.-]*:/i.exec(url)?.[0] ?? "";
  const slashes = /^\/{2,3}/.exec(url.slice(protocol.length))?.[0].length ?? 0;
  const rest = protocol && slashes ? url.slice(protocol.length + slashes) : url;
  const queryStart = rest.indexOf("?");
  const search = queryStart < 0 ? "" : rest.slice(queryStart);
  const address = queryStart < 0 ? rest : rest.slice(0, queryStart);
  if (!isWebProtocol(protocol)) {
    return { url, protocol, pathname: address.startsWith("/") ? address : `/${address}`, search, host: "" };
  }
  const pathStart = address.indexOf("/");
  if (pathStart < 0) return { url, protocol, pathname: "/", search, host: address };
  return { url, protocol, pathname: address.slice(pathStart), search, host: address.slice(0, pathStart) };
}

/** Reads web addresses as a browser does; its reader would take the path of the app's own scheme for a host. */
export function parseUrl(url: string): ParsedLink {
  const parsed = parseUrlFallback(url);
  if (!isWebProtocol(parsed.protocol.toLowerCase())) return parsed;
  try {
    const { protocol, pathname, search, host } = new URL(url);
    return { url, protocol, pathname, search, host };
  } catch {
    return parsed;
  }
}

export function toLocation(url: string): LinkLocation {
  const { pathname, protocol, search } = parseUrl(url);
  return { url, pathname, protocol, search };
}

/** The form in which an address may be logged: what follows its path can sign somebody in or open a private file. */
export function withoutQuery(url: string): string {
  return url.replace(/[?#].*$/s, "");
}
