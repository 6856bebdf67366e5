import { type ComponentType, createContext, type ReactNode, useContext, useEffect, useState } from "react";
import { fetchCode } from "@/common/fetchCode";
import { once } from "@/common/once";
import { noteMissingPage } from "./missingPages";

/** What stands in for a screen while its code is fetched. */
export const WaitingContext = createContext<ReactNode>(null);

/** A screen that can be fetched before it is opened. */
export interface LazyScreen<Props> {
  (props: Props): ReactNode;
  fetch: () => Promise<void>;
}

interface Source<Props> {
  screen?: ComponentType<Props>;
  fetch: () => Promise<void>;
}

/**
 * A screen whose code is fetched when it is first opened. React's own `lazy` would show it a third of a second late, to
 * spare the eye a change from the indicator.
 */
export function lazyScreen<Props extends object = object>(
  load: () => Promise<ComponentType<Props>>,
): LazyScreen<Props> {
  const source: Source<Props> = {
    fetch: once(async () => {
      source.screen = await fetchCode(load);
    }),
  };
  return Object.assign((props: Props) => <Fetched source={source} screenProps={props} />, {
    fetch: source.fetch,
  });
}

function Fetched<Props extends object>({
  source,
  screenProps,
}: {
  source: Source<Props>;
  screenProps: Props;
}) {
  const [isThere, setThere] = useState(source.screen !== undefined);
  const waiting = useContext(WaitingContext);

  useEffect(() => {
    if (isThere) return undefined;
    void source.fetch().then(() => setThere(true));
    return noteMissingPage();
  }, [isThere, source]);

  const { screen: Screen } = source;
  return Screen && isThere ? <Screen {...screenProps} /> : waiting;
}
