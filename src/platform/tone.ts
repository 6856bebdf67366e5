import { Vibration } from "react-native";

/** For a sound that would come from somewhere else than the phone, which has no file to play for it. */
export const playTone = (): void => Vibration.vibrate(200);
