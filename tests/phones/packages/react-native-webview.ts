import type { NativePackage } from "./types";

const nothing = () => undefined;

export const webView: NativePackage = () => ({
  modules: {
    RNCWebViewModule: { isFileUploadSupported: async () => true, shouldStartLoadWithLockIdentifier: nothing },
  },
  views: { RNCWebView: { goBack: nothing, goForward: nothing, injectJavaScript: nothing, reload: nothing } },
});
