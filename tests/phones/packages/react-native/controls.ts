import type { NativePackage } from "../types";

const nothing = () => undefined;

/** The views of React Native that can be told something. */
export const controls: NativePackage = (_phone, app) => {
  const field = {
    blur: (view: import("../../views").View) => app.tell(view, "topBlur"),
    focus: (view: import("../../views").View) => app.tell(view, "topFocus"),
    setTextAndSelection: nothing,
  };
  const list = { flashScrollIndicators: nothing, scrollTo: nothing, scrollToEnd: nothing };
  return {
    views: {
      AndroidHorizontalScrollView: list,
      AndroidSwipeRefreshLayout: { setNativeRefreshing: nothing },
      AndroidSwitch: { setNativeValue: nothing },
      AndroidTextInput: field,
      PullToRefreshView: { setNativeRefreshing: nothing },
      RCTMultilineTextInputView: field,
      RCTScrollView: list,
      RCTSinglelineTextInputView: field,
      RCTSwitch: { setValue: nothing },
      RCTView: { hotspotUpdate: nothing, setPressed: nothing },
      Switch: { setValue: nothing },
    },
  };
};
