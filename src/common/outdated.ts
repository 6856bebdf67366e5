import { observable, runInAction } from "mobx";

const outdated = observable.box(false);

/** Observable: whether what the app shows of the home may be old, since nothing is heard of it. */
export const isHomeOutdated = (): boolean => outdated.get();

export const setHomeOutdated = (isOutdated: boolean): void => runInAction(() => outdated.set(isOutdated));
