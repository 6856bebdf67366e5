/** A view as the app has described it. */
export interface View {
  readonly tag: number;
  /** As its native code calls it, such as "RCTText". */
  readonly name: string;
  readonly props: Record<string, unknown>;
  /** By which React knows it. */
  readonly handle: unknown;
  readonly children: View[];
}

/** Everything is as large as this, and at the same place. */
const BOX = [0, 0, 100, 50] as const;

type Report = (...box: number[]) => void;

const nothing = () => undefined;
const measure = (_view: unknown, report: Report) => report(...BOX, 0, 0);
const measureInWindow = (_view: unknown, report: Report) => report(...BOX);
const measureLayout = (_view: unknown, _relative: unknown, _fail: unknown, report: Report) => report(...BOX);

/** The places of views, as the renderer and the views' handles ask for them. */
export const places = {
  getBoundingClientRect: () => BOX,
  measure,
  measureInWindow,
  measureLayout,
};

const copy = (view: View, change: Partial<View> = {}): View => ({
  ...view,
  children: [...view.children],
  ...change,
});

type Handler = (handle: unknown, event: string, details: object) => void;

interface Surface {
  onDrawn(views: View[]): void;
  onCommand(view: View, command: string, args: unknown[]): void;
  onReady(handler: Handler): void;
}

/** The native side of React's renderer: it keeps a tree of records where a phone has views. */
export const createRenderer = ({ onDrawn, onCommand, onReady }: Surface) => ({
  ...places,
  appendChild(parent: View, child: View) {
    parent.children.push(child);
    return parent;
  },
  appendChildToSet: (views: View[], view: View) => void views.push(view),
  cloneNode: (view: View) => copy(view),
  // Their new children follow one by one.
  cloneNodeWithNewChildren: (view: View) => copy(view, { children: [] }),
  cloneNodeWithNewChildrenAndProps: (view: View, props: object) =>
    copy(view, { children: [], props: { ...view.props, ...props } }),
  cloneNodeWithNewProps: (view: View, props: object) => copy(view, { props: { ...view.props, ...props } }),
  compareDocumentPosition: () => 0,
  completeRoot: (_root: number, views: View[]) => onDrawn(views),
  configureNextLayoutAnimation: nothing,
  createChildSet: (): View[] => [],
  createNode: (
    tag: number,
    name: string,
    _root: number,
    props: View["props"] | null,
    handle: unknown,
  ): View => ({
    tag,
    name,
    props: props ?? {},
    handle,
    children: [],
  }),
  dispatchCommand: onCommand,
  findNodeAtPoint: nothing,
  findShadowNodeByTag_DEPRECATED: () => null,
  registerEventHandler: onReady,
  sendAccessibilityEvent: nothing,
  setIsJSResponder: nothing,
  setNativeProps: nothing,
  unstable_ContinuousEventPriority: 8,
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_IdleEventPriority: 268_435_456,
  unstable_getCurrentEventPriority: () => 32,
});

/** All views that pass the test, in the order in which they are drawn. */
export function findViews(views: readonly View[], isWanted: (view: View) => boolean): View[] {
  return views.flatMap((view) => [...(isWanted(view) ? [view] : []), ...findViews(view.children, isWanted)]);
}
