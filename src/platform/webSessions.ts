import { requireOptionalNativeModule } from "expo";

/** The app's own, from `modules/web-sessions`. Expo's development app is without it. */
const webSessions = requireOptionalNativeModule<{ end(): Promise<void> }>("WebSessions");

/** Signs the user out of all web pages that the app has shown him, and takes away what they have kept of him. */
export async function endWebSessions(): Promise<void> {
  await webSessions?.end();
}
