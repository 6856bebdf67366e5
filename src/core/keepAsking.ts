import { action, observable, reaction, runInAction } from "mobx";
import { addConnectivityListener } from "@/platform/connectivity";
import { VornixLogger } from "./logger";

const logger = new VornixLogger({ name: "KeepAsking" });

const FIRST_PAUSE = 1_000;
const LONGEST_PAUSE = 60_000;

interface Need {
  /** Observable: whether the app needs an answer that it hasn't got. */
  isMissing: () => boolean;
  /** Observable: whether somebody else is asking already. */
  isAsked?: () => boolean;
  /** Asks once. Only the answer counts, so it may also swallow its failure. */
  ask: () => Promise<unknown>;
}

interface Question {
  /** In a row. */
  failures: number;
  askNow: () => void;
}

/** What is being asked for again. */
const unanswered = observable.set<Question>([], { deep: false });

/** Observable: whether the cloud has failed more than once in a row, so that a user who waits should know. */
export const isCloudFailing = (): boolean => [...unanswered].some(({ failures }) => failures > 1);

/** For a user who doesn't want to wait for the next time. */
export const askAgain = action((): void => {
  for (const question of [...unanswered]) {
    question.failures = Math.min(question.failures, 1);
    question.askNow();
  }
});

/**
 * Asks for something whenever it is missing, until it is there: after a failure again in a second, then at growing
 * intervals, and as soon as the phone is connected again. Returns a function that ends it.
 */
export function keepAsking({ isMissing, isAsked = () => false, ask }: Need): () => void {
  const asking = observable.box<symbol>();
  let pause = FIRST_PAUSE;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const askNow = action((): void => {
    clearTimeout(timer);
    if (asking.get()) return;
    const run = Symbol("question");
    const isStillAsked = () => asking.get() === run;
    asking.set(run);
    const end = action(() => {
      if (isStillAsked()) asking.set(undefined);
    });
    ask()
      .catch((error: unknown) => {
        if (isStillAsked()) logger.warn("Will ask again:", error);
      })
      .finally(end);
  });
  const question: Question = observable({ failures: 0, askNow }, { askNow: false });

  const settle = action((): void => {
    clearTimeout(timer);
    pause = FIRST_PAUSE;
    question.failures = 0;
    unanswered.delete(question);
    asking.set(undefined);
  });

  const endReaction = reaction(
    () => {
      if (!isMissing()) return "answered";
      return asking.get() || isAsked() ? "asked" : "waiting";
    },
    (state, before) => {
      if (state === "answered") settle();
      else if (state === "waiting" && before !== "asked") askNow();
      else if (state === "waiting") {
        question.failures += 1;
        unanswered.add(question);
        timer = setTimeout(askNow, pause);
        pause = Math.min(2 * pause, LONGEST_PAUSE);
      }
    },
    { fireImmediately: true },
  );

  let wasConnected = true;
  const endListener = addConnectivityListener(({ isInternetReachable }) => {
    const isConnected = isInternetReachable !== false;
    if (isConnected && !wasConnected && unanswered.has(question)) {
      pause = FIRST_PAUSE;
      askNow();
    }
    wasConnected = isConnected;
  });

  return () => {
    endReaction();
    endListener();
    settle();
  };
}

/** For what is needed once: asks until `ask` succeeds, and ends by itself then. */
export function askUntilAnswered(ask: () => Promise<unknown>): () => void {
  const isAnswered = observable.box(false);
  const end = keepAsking({
    isMissing: () => !isAnswered.get(),
    ask: async () => {
      await ask();
      runInAction(() => isAnswered.set(true));
      end();
    },
  });
  return end;
}
