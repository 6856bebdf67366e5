import { originOf } from "@/components/browser/address";
import { DeviceType } from "@/devices";
import { describeDeviceType } from "@/devices/helpers";
import { findPairedKind } from "../kinds";
import type { PairingSession } from "../types";
import { PairingMethod } from "../vocabulary";
import { WINDOW_CAMERA } from "../windowCamera";

/** The addresses at which the content site's pages end: nobody answers there, the app takes over. */
export const EXIT_ADDRESS = "https://pairing-done.invalid/";
export const RETURN_ADDRESS = "https://pairing-back.invalid/";

interface ContentSite {
  /** Its base address. */
  site: string;
  brand: string;
  isDark: boolean;
}

function addressOf({ site, brand, isDark }: ContentSite, path: string): string {
  const address = `${site}/${brand}/${path}`;
  return `${address}${address.includes("?") ? "&" : "?"}mode=${isDark ? "dark" : "light"}`;
}

interface Subject {
  category: string;
  deviceModel?: string;
  urlPath?: string;
}

export function instructionsAddress(site: ContentSite, { category, deviceModel, urlPath }: Subject): string {
  if (deviceModel) return addressOf(site, `${deviceModel}/${urlPath ?? "installation-instructions/intro"}`);
  const kind = category === WINDOW_CAMERA ? DeviceType.CAMERA : category;
  return addressOf(site, `category/${kind}/${urlPath ?? "instructions/powerDevice"}`);
}

/**
 * What the address of the instructions has no place for: which device is paired anew and of what kind it is, or else the
 * kinds of device that go by the category. Pages can read it, servers never see it.
 */
export function noteSubject({ deviceId, deviceTypes = [], pendingModel }: PairingSession = {}): string {
  const notes = deviceId
    ? [["device", deviceId], ...(pendingModel?.type ? [["type", pendingModel.type]] : [])]
    : deviceTypes.map((type) => [type, describeDeviceType(type)]);
  const texts = notes.map((note) => note.map(encodeURIComponent).join("="));
  return texts.length > 0 ? `#${texts.join("&")}` : "";
}

interface Prepared {
  brand: string;
  category: string;
  deviceModel?: string;
  /** Of the session. */
  type?: string;
}

/** Cameras that can read a code are shown one, unless they have been shown one in vain. */
export function prefersCode(
  { method, attemptedMethods = [] }: PairingSession,
  { brand, category, deviceModel, type }: Prepared,
): boolean {
  const { AP, QR_SCAN } = PairingMethod;
  const isCamera = category !== WINDOW_CAMERA && (!type || type === DeviceType.CAMERA);
  const isAsked = deviceModel !== undefined || brand !== "halvo" || !type;
  return isCamera && isAsked && method !== AP && !attemptedMethods.includes(QR_SCAN);
}

export const helpAddress = (site: ContentSite, urlPath = "help/qr-code-pairing"): string =>
  addressOf(site, urlPath);

const isSecure = (url = "") => /^https:\/\//i.test(url);

/** Ways in which pages speak to the phone that are no loads. */
const isSignal = (url: string) => url.includes("js2ios") || url.includes("resetDevice");

type Decision = "load" | "refuse" | "goOn" | "leave";

/** What becomes of an address that a page of instructions wants to load. */
export function decideLoad(
  { url, mainDocumentURL }: { url: string; mainDocumentURL?: string },
  { site, staysOnPage }: { site: string; staysOnPage: boolean },
): Decision {
  if (url === EXIT_ADDRESS) return "goOn";
  if (url === RETURN_ADDRESS) return "leave";
  const isAllowed = originOf(url) === originOf(site) || isSecure(url) || isSecure(mainDocumentURL);
  if (!isAllowed && !isSignal(url)) return "leave";
  return staysOnPage ? "refuse" : "load";
}

/** Whether the page shows everything in place, and links lead out of the app. */
export const staysOnPage = (category: string): boolean => findPairedKind(category)?.hasOnePage === true;

/** Where a link may lead out of the app. */
export const mayOpenOutside = (url: string): boolean => /^(https|tel|mailto):/i.test(url);

export const getStep = (url: string): string =>
  /\/instructions\/([^?&#]*)/.exec(decodeURIComponent(url))?.[1] ?? "";

type PageMessage = { linkTapped: string } | { primaryBtnTap: "chooseProvider" };

/** What a page says, if the app knows about it. Throws when it isn't JSON. */
export function readMessage(text: string): PageMessage | undefined {
  const message: unknown = JSON.parse(text);
  if (typeof message !== "object" || message === null) return undefined;
  if ("linkTapped" in message && typeof message.linkTapped === "string")
    return { linkTapped: message.linkTapped };
  if ("primaryBtnTap" in message && message.primaryBtnTap === "chooseProvider")
    return { primaryBtnTap: "chooseProvider" };
  return undefined;
}
