import { NavigationContext } from "@react-navigation/native";
import {
  createContext,
  type PropsWithChildren,
  use,
  useCallback,
  useEffect,
  useId,
  useMemo,
  useState,
  useSyncExternalStore,
} from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/platform/keyboard";
import { SnackbarCard } from "./SnackbarCard";
import { SnackbarLine } from "./SnackbarLine";

interface Bar {
  height: number;
  /** Otherwise it rises with the keyboard. */
  isUnderKeyboard: boolean;
}

interface Host {
  line: SnackbarLine;
  setBar(id: string, bar: Bar | undefined): void;
}

const HostContext = createContext<Host | undefined>(undefined);

export const useSnackbarLine = (): SnackbarLine | undefined => use(HostContext)?.line;

/** Whether the screen around a component is the one that the user sees. Outside of all screens it always is. */
export function useIsInSight(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends = [navigation?.addListener("focus", onChange), navigation?.addListener("blur", onChange)];
      return () => {
        for (const end of ends) end?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

interface BottomBarProps {
  height: number;
  /** For a bar that stays at the window's edge while the keyboard is open. */
  isUnderKeyboard?: boolean;
}

/** Says that the screen has a bar at its lower edge, above which messages show. */
export function BottomBar({ height, isUnderKeyboard = false }: BottomBarProps) {
  const setBar = use(HostContext)?.setBar;
  const isInSight = useIsInSight();
  const id = useId();
  useEffect(() => {
    if (!isInSight) return undefined;
    setBar?.(id, { height, isUnderKeyboard });
    return () => setBar?.(id, undefined);
  }, [height, id, isInSight, isUnderKeyboard, setBar]);
  return null;
}

/** Shows the messages of all screens inside it, one at a time, above whatever is at the window's lower edge. */
export function SnackbarHost({ children }: PropsWithChildren) {
  const [bars, setBars] = useState<ReadonlyMap<string, Bar>>(new Map());
  const keyboard = useKeyboardHeight();
  const insets = useSafeAreaInsets();
  const host = useMemo<Host>(
    () => ({
      line: new SnackbarLine(),
      setBar: (id, bar) =>
        setBars((before) => {
          const after = new Map(before);
          if (bar) after.set(id, bar);
          else after.delete(id);
          return after;
        }),
    }),
    [],
  );

  let bottom = keyboard;
  for (const { height, isUnderKeyboard } of bars.values()) {
    if (!keyboard || !isUnderKeyboard) bottom += height;
  }
  return (
    <HostContext value={host}>
      {children}
      <SnackbarCard line={host.line} place={{ bottom: bottom || insets.bottom }} />
    </HostContext>
  );
}
