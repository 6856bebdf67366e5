/*
 * Takes React Native's animation calls without moving anything, and calls back when a movement is
 * over. startAnimatingNode keeps the callback under the animation's id, then the timer or
 * stopAnimation passes that id to end, whichever comes first. Both systems get the same module,
 * each under its own name.
 */
import type { NativePackage } from "../types";

type OnEnd = (outcome: { finished: boolean; value: number; offset: number }) => void;

interface Animation {
  frames?: number[];
  iterations?: number;
  toValue?: number;
}

const FRAME_MS = 1000 / 60;
/** Of springs, which tell no frames. */
const SPRING_FRAMES = 30;

const nothing = () => undefined;

/** Moves nothing, and says when a movement would have ended. */
export const animations: NativePackage = (phone, app) => {
  const running = new Map<number, OnEnd>();
  const end = (id: number, finished: boolean, value = 0) => {
    // Taken out before it is called, so a callback isn't told twice: when the timer fires after a
    // stop, it finds nothing under the id and stays silent.
    const tell = running.get(id);
    running.delete(id);
    tell?.({ finished, value, offset: 0 });
  };
  const module = {
    addAnimatedEventToView: nothing,
    addListener: nothing,
    connectAnimatedNodes: nothing,
    connectAnimatedNodeToShadowNodeFamily: undefined,
    connectAnimatedNodeToView: nothing,
    createAnimatedNode: nothing,
    disconnectAnimatedNodeFromView: nothing,
    disconnectAnimatedNodes: nothing,
    dropAnimatedNode: nothing,
    extractAnimatedNodeOffset: nothing,
    finishOperationBatch: nothing,
    flattenAnimatedNodeOffset: nothing,
    getValue: (_node: number, answer: (value: number) => void) => answer(0),
    queueAndExecuteBatchedOperations: undefined,
    removeAnimatedEventFromView: nothing,
    removeListeners: nothing,
    restoreDefaultValues: nothing,
    setAnimatedNodeOffset: nothing,
    setAnimatedNodeValue: nothing,
    startAnimatingNode(
      id: number,
      _node: number,
      { frames, iterations = 1, toValue }: Animation,
      onEnd: OnEnd,
    ) {
      running.set(id, onEnd);
      // Whatever repeats for ever ends when it is told to.
      if (iterations < 0) return;
      // 30 frames with 2 iterations take 30 * 2 * 16.67, about 1000 ms. A spring has no frames and
      // counts as 30, so one iteration takes about 500 ms.
      const duration = (frames?.length ?? SPRING_FRAMES) * iterations * FRAME_MS;
      app.later(duration, () => end(id, true, toValue));
    },
    startListeningToAnimatedNodeValue: nothing,
    startOperationBatch: nothing,
    // Reports finished as false with the value 0, whatever toValue was. An id that isn't running
    // is ignored.
    stopAnimation: (id: number) => end(id, false),
    stopListeningToAnimatedNodeValue: nothing,
    updateAnimatedNodeConfig: nothing,
  };
  return {
    modules: phone.isIos ? { NativeAnimatedTurboModule: module } : { NativeAnimatedModule: module },
  };
};
