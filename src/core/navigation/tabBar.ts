import { useSafeAreaInsets } from "react-native-safe-area-context";

/** Of the home tabs, without the phone's home bar below them. */
export const TAB_BAR_HEIGHT = 64;

/** The part of the phone's home bar that the tab bar's own margin makes up for. */
const HOME_BAR_OVERLAP = 14;

export const useSpaceBelowTabs = (): number => Math.max(useSafeAreaInsets().bottom - HOME_BAR_OVERLAP, 0);
