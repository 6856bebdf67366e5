/**
 * Keeps a table of node values by tag and a table of running animations by id, and hands out the
 * calls that work on them. Creating a node puts its tag in the first table; most later calls look
 * the tag up there and throw when it is missing. A started animation moves no value on the way: a
 * timer sets the final one and reports the end. Stopping takes the same path as the timer, so an
 * end is reported once.
 */
type EndCallback = (result: { finished: boolean; value?: number }) => void;

interface AnimationConfig {
  type: "frames" | "spring" | "decay";
  frames?: number[];
  toValue?: number;
  iterations?: number;
}

const FRAME_MS = 1000 / 60;
/** Springs and glides end when they rest; nobody counts on the moment. */
const SETTLING_MS = 500;

/**
 * The half of the animations that phones run beside the scripts. It knows the values by the numbers that the framework
 * gives them and, like the real one, refuses what it was never told of.
 */
export function nativeAnimations() {
  const values = new Map<number, number>();
  const running = new Map<
    number,
    { node: number; end: EndCallback; timer?: ReturnType<typeof setTimeout> }
  >();
  const known = (tag: number): number => {
    const value = values.get(tag);
    if (value === undefined) throw new Error(`Animated node with tag ${tag} does not exist`);
    return value;
  };
  const ofKnown = (tag: number) => void known(tag);
  const finish = (id: number, finished: boolean) => {
    const animation = running.get(id);
    if (!animation) return;
    // The entry goes before the callback runs, so a callback that stops the same id again finds
    // nothing and gets no second report.
    running.delete(id);
    clearTimeout(animation.timer);
    animation.end({ finished, value: values.get(animation.node) });
  };

  return {
    startOperationBatch: () => undefined,
    finishOperationBatch: () => undefined,
    createAnimatedNode(tag: number, config: { value?: number }) {
      if (values.has(tag)) throw new Error(`Animated node with tag ${tag} already exists`);
      // A node without a value in its config counts as 0, which keeps `known` from taking it for
      // missing.
      values.set(tag, config.value ?? 0);
    },
    updateAnimatedNodeConfig: ofKnown,
    getValue: (tag: number, take: (value: number) => void) => take(known(tag)),
    startListeningToAnimatedNodeValue: ofKnown,
    stopListeningToAnimatedNodeValue: ofKnown,
    connectAnimatedNodes(parent: number, child: number) {
      // Both tags are checked and the link is not kept, so a child's value does not follow its
      // parent's.
      known(parent);
      known(child);
    },
    disconnectAnimatedNodes(parent: number, child: number) {
      known(parent);
      known(child);
    },
    startAnimatingNode(id: number, node: number, config: AnimationConfig, end: EndCallback) {
      known(node);
      const animation = { node, end };
      running.set(id, animation);
      const { frames, iterations = 1, toValue } = config;
      // A negative count runs without a timer, until `stopAnimation` ends it.
      if (iterations < 0) return;
      // The first frame is where it begins.
      const duration = frames ? (frames.length - 1) * FRAME_MS * iterations : SETTLING_MS;
      // Adds the timer to the object that is already in `running`, where `finish` looks for it.
      // With 61 frames and one iteration it fires after 60 × 1000 / 60 = 1000 ms.
      Object.assign(animation, {
        timer: setTimeout(() => {
          // A node may be dropped while it is animated; setting it then would bring its tag back.
          if (toValue !== undefined && values.has(node)) values.set(node, toValue);
          finish(id, true);
        }, duration),
      });
    },
    stopAnimation: (id: number) => finish(id, false),
    setAnimatedNodeValue(tag: number, value: number) {
      known(tag);
      values.set(tag, value);
    },
    setAnimatedNodeOffset: ofKnown,
    flattenAnimatedNodeOffset: ofKnown,
    extractAnimatedNodeOffset: ofKnown,
    connectAnimatedNodeToView: ofKnown,
    disconnectAnimatedNodeFromView: ofKnown,
    restoreDefaultValues: () => undefined,
    dropAnimatedNode: (tag: number) => void values.delete(tag),
    addAnimatedEventToView: (_view: number, _event: string, mapping: { animatedValueTag: number }) =>
      ofKnown(mapping.animatedValueTag),
    removeAnimatedEventFromView: () => undefined,
    addListener: () => undefined,
    removeListeners: () => undefined,
  };
}
