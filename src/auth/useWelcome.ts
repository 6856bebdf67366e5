import { useState } from "react";
import { LocalStorage } from "@/common/localStorage";
import { SHOULD_SHOW_WELCOME_CAROUSEL } from "./stores/constants";

/** Whether the app is to introduce itself before a new user goes on. */
export function useWelcome() {
  const [isShown, setShown] = useState(false);

  const showIfDue = async (): Promise<boolean> => {
    const isDue = Boolean(await LocalStorage.get(SHOULD_SHOW_WELCOME_CAROUSEL));
    setShown(isDue);
    return isDue;
  };

  return { isShown, setShown, showIfDue };
}
