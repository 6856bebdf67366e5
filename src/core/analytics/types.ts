/** An incoming link as its handlers see it. A link of the app's own scheme is all path: "/pairing". */
export interface LinkLocation {
  /** As received. */
  url: string;
  pathname: string;
  /** With its colon, or empty. */
  protocol: string;
  /** With its question mark, or empty. */
  search: string;
}

/** The screen that began the current rule or scene flow. */
export type OriginPage = "rules" | "dashboard" | "deep tile";

export interface DeepLinking {
  /** Links are handled only while this is true: while a user is signed in. */
  readonly shouldHandle: boolean;
  /** True once the link that started the app has been looked for. */
  readonly didHandleInitial: boolean;
  readonly initialUrl?: string;
  setDidHandleInitial(url?: string): void;
  setShouldHandle(value: boolean): void;
  /** Never rejects. */
  handleUrl(event: { url: string }): Promise<void>;
}

export interface AnalyticsStore {
  /** Becomes true once, when the app's configuration is there. */
  readonly isReady: boolean;
  readonly deepLinking: DeepLinking;
  readonly originPage: OriginPage;
  setReady(): void;
  setOriginPage(page: OriginPage): void;
  getOriginPage(): OriginPage;
}

export type EventProperties = Readonly<
  Record<string, string | number | boolean | readonly string[] | null | undefined>
>;
export type ProfileProperties = Readonly<Record<string, unknown>>;

export interface AnalyticsUser {
  account_id?: string;
  email: string;
}

export interface CleverTapSettings {
  accountId: string;
  token: string;
}

export interface AnalyticsOptions {
  /** Without an account and its token analytics does not start. */
  cleverTap?: CleverTapSettings;
}
