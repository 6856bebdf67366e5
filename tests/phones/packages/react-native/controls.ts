import type { NativePackage, NativeView } from "../types";

/** How long a modal moves until it is there, or gone. */
const MODAL_MS = 350;

const nothing = () => undefined;

/** The views of React Native that can be told something, or that tell when they have come. */
export const controls: NativePackage = ({ isIos }, app) => {
  const field: NativeView = {
    commands: {
      blur: (view) => app.tell(view, "topBlur"),
      focus: (view) => app.tell(view, "topFocus"),
      setTextAndSelection: nothing,
    },
  };
  const list: NativeView = {
    commands: { flashScrollIndicators: nothing, scrollTo: nothing, scrollToEnd: nothing },
  };
  const modal: NativeView = {
    appear: (view) => app.later(MODAL_MS, () => app.tell(view, "topShow")),
    // Android doesn't tell.
    disappear: (view) => isIos && app.later(MODAL_MS, () => app.tell(view, "topDismiss")),
  };
  return {
    views: {
      AndroidHorizontalScrollView: list,
      AndroidSwipeRefreshLayout: { commands: { setNativeRefreshing: nothing } },
      AndroidSwitch: { commands: { setNativeValue: nothing } },
      AndroidTextInput: field,
      ModalHostView: modal,
      PullToRefreshView: { commands: { setNativeRefreshing: nothing } },
      RCTModalHostView: modal,
      RCTMultilineTextInputView: field,
      RCTScrollView: list,
      RCTSinglelineTextInputView: field,
      RCTSwitch: { commands: { setValue: nothing } },
      RCTView: { commands: { hotspotUpdate: nothing, setPressed: nothing } },
      Switch: { commands: { setValue: nothing } },
    },
  };
};
