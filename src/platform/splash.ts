import * as SplashScreen from "expo-splash-screen";

/** Keeps the start picture on the screen until `hideSplash`; called before anything is drawn. */
export function holdSplash(): void {
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
}

export function hideSplash(): void {
  SplashScreen.hide();
}
