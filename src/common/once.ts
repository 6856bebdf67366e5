/** Runs `load` for the first caller, all others share its outcome. After a failure the next call tries again. */
export function once<Args extends unknown[]>(load: (...args: Args) => Promise<void>) {
  let loading: Promise<void> | undefined;
  return (...args: Args): Promise<void> => {
    loading ??= load(...args).catch((error: unknown) => {
      loading = undefined;
      throw error;
    });
    return loading;
  };
}
