/** Whoever follows a sign-in and its end, such as the features behind it, may still be on his way. */
export const preparation = () => {
  const preLoginHandlers = new Set<() => Promise<unknown>>();
  const whenPrepared = (): Promise<unknown> => Promise.all([...preLoginHandlers].map((prepare) => prepare()));

  return {
    registerPreLoginHandler(handler: () => Promise<unknown>): void {
      preLoginHandlers.add(handler);
    },

    whenPrepared,

    prepareLogin(): void {
      // What fails now is tried again, and told, by the sign-in itself.
      whenPrepared().catch(() => undefined);
    },
  };
};

export type Preparation = ReturnType<typeof preparation>;
