import { useState } from "react";

/**
 * What a control shows: what its user wants while that is under way, and what holds as soon as it is done or has failed.
 * For deeds that take a moment to show; settings show at once by themselves.
 */
export function useWish<Value>(
  held: Value,
): [shown: Value, during: <Result>(wanted: Value, deed: Promise<Result>) => Promise<Result>] {
  const [wish, setWish] = useState<{ readonly wanted: Value }>();

  const during = async <Result>(wanted: Value, deed: Promise<Result>): Promise<Result> => {
    const own = { wanted };
    setWish(own);
    try {
      return await deed;
    } finally {
      setWish((newest) => (newest === own ? undefined : newest));
    }
  };
  return [wish ? wish.wanted : held, during];
}
