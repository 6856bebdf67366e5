import { createContext, type ReactNode, useMemo, useState } from "react";

/** Which of its surroundings a control page shows. */
interface DeepTileSurroundings {
  readonly headerVisible: boolean;
  readonly tabBarVisible: boolean;
  setHeaderVisible(visible: boolean): void;
  setTabBarVisible(visible: boolean): void;
}

/** Lets a part of a control page, such as a camera's picture, take the whole screen. */
export const DeepTileContext = createContext<DeepTileSurroundings | undefined>(undefined);

export default function DeepTileProvider({ children }: { children: ReactNode }) {
  const [headerVisible, setHeaderVisible] = useState(true);
  const [tabBarVisible, setTabBarVisible] = useState(true);
  const surroundings = useMemo(
    () => ({ headerVisible, tabBarVisible, setHeaderVisible, setTabBarVisible }),
    [headerVisible, tabBarVisible],
  );
  return <DeepTileContext value={surroundings}>{children}</DeepTileContext>;
}
