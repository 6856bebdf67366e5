import { observable, runInAction } from "mobx";
import type { AppStores } from "./rootStore";

type Features = ReturnType<typeof import("./features").addFeatures>;

const arrived = observable.box<Features | undefined>(undefined, { deep: false });
let loading: Promise<void> | undefined;

/** What is behind the sign-in, once it is there; observers follow it. */
export const getFeatures = (): Features | undefined => arrived.get();

/** Fetches what is behind the sign-in and sets it up, once. After a failure the next call tries again. */
export function loadFeatures(stores: AppStores): Promise<void> {
  loading ??= import("./features").then(
    ({ addFeatures }) => runInAction(() => arrived.set(addFeatures(stores))),
    (error: unknown) => {
      loading = undefined;
      throw error;
    },
  );
  return loading;
}
