/*
 * Keeps one-time codes in the cloud's state: sending appends an entry, and redeeming takes the
 * newest one for the same address and purpose, checks it and removes it. Entries an hour old are
 * dropped at the next sending, so the hourly limit counts what is left.
 */
import type { DemoCloud } from "./cloud";
import { refuse } from "./refusal";
import type { CodePurpose } from "./state";

const VALID_MS = 10 * 60_000;
const MOST_CODES_AN_HOUR = 5;
const HOUR_MS = 60 * 60_000;

const isPhoneNumber = (address: string) => !address.includes("@");

/** "Sends" a new code; `demoCloud.readCode` shows it. */
export function sendCode({ state }: DemoCloud, to: string, purpose: CodePurpose): void {
  const now = Date.now();
  state.codes = state.codes.filter(({ sentAt }) => now - sentAt < HOUR_MS);
  // Codes for all purposes count together, so a sixth within the hour is refused with 429.
  if (state.codes.filter((sent) => sent.to === to).length >= MOST_CODES_AN_HOUR)
    refuse("Too many codes were requested", isPhoneNumber(to) ? 1123 : 1122, 429);
  const code = String(Math.floor(100_000 + Math.random() * 900_000));
  state.codes.push({ to, purpose, code, sentAt: now });
}

export function newestCode({ state }: DemoCloud, to: string, purpose?: CodePurpose) {
  return state.codes.findLast((sent) => sent.to === to && (!purpose || sent.purpose === purpose));
}

/** Refuses unless `code` is the last one sent for this purpose, and still fresh. It can be used once. */
export function redeemCode(cloud: DemoCloud, to: string, purpose: CodePurpose, code: string): void {
  const registering = purpose === "registration";
  const sent = newestCode(cloud, to, purpose);
  // With nothing sent, `undefined` differs from every string, so this refuses as well.
  if (sent?.code !== code.trim()) refuse("The code is wrong", registering ? 1188 : 1067);
  if (sent && Date.now() - sent.sentAt > VALID_MS) refuse("The code has expired", registering ? 1187 : 1070);
  cloud.state.codes = cloud.state.codes.filter((other) => other !== sent);
}
