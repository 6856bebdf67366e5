import { NativeModules } from "react-native";

type Callback<T> = (error: unknown, value: T) => void;

/** The CleverTap SDK, as far as the app uses it. The SDK takes its account from the native project. */
export interface CleverTapSdk {
  recordEvent(name: string, properties?: object): void;
  onUserLogin(profile: object): void;
  profileSet(properties: object): void;
  registerForPush(): void;
  profileGetProperty(name: string, callback: Callback<unknown>): void;
  /** The link in the notification that started the app. */
  getInitialUrl(callback: Callback<unknown>): void;
}

/** What is reported where the SDK is not part of the build goes nowhere. */
const withoutSdk: CleverTapSdk = {
  recordEvent: () => undefined,
  onUserLogin: () => undefined,
  profileSet: () => undefined,
  registerForPush: () => undefined,
  profileGetProperty: (_name, callback) => callback(null, undefined),
  getInitialUrl: (callback) => callback(null, undefined),
};

export const CleverTap: CleverTapSdk = NativeModules.CleverTapReact ?? withoutSdk;
