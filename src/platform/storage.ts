import AsyncStorage from "@react-native-async-storage/async-storage";

/** What the phone keeps for the app from one run to the next. */
export const storage: Pick<typeof AsyncStorage, "getItem" | "setItem" | "removeItem"> = AsyncStorage;
