import { buildSettings } from "@/common/buildInfo";

/** A character of an id that would end its place in the address is encoded; what an address may hold stays readable. */
function asSegment(id: string): string {
  if (id === "" || id === "." || id === "..") throw new Error("The id has no place in an address");
  return encodeURIComponent(id).replace(/%(?:24|26|2B|2C|3A|3B|3D|40)/g, decodeURIComponent);
}

/** The cloud's REST interface beside the address of its streaming socket. */
export function extractBaseUrl(serverUrl: string, domain: string = buildSettings.cloudDomain): string {
  const [, scheme = "", host = "", path = ""] = /^([a-z]+:\/\/)?([^/]*)(.*)$/is.exec(serverUrl) ?? [];
  const restScheme = scheme.replace("wss://", "https://").replace("ws://", "http://");
  const restHost = domain && host === `socket.${domain}` ? `api.${domain}` : host;
  return restScheme + restHost + path.replace("/ws", "").replace(/\/$/, "");
}

/** Where the cloud keeps the streaming connections of a user's phones. */
export const connectionsAddress = (serverUrl: string, userId: string): string =>
  `${extractBaseUrl(serverUrl)}/account/users/${asSegment(userId)}/websockets`;

export const connectionAddress = (serverUrl: string, userId: string, mobileCid: string): string =>
  `${connectionsAddress(serverUrl, userId)}/${asSegment(mobileCid)}`;
