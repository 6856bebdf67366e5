// Written by `npm run pictures`.
export const animations = {
  "lottie/lottie-loading-icon": { load: () => import("./files/lottie/lottie-loading-icon.json") },
  "lottie/lottie-looking-for-device": { load: () => import("./files/lottie/lottie-looking-for-device.json") },
  "lottie/lottie-bouncing-arrow": { load: () => import("./files/lottie/lottie-bouncing-arrow.json") },
  "lottie/lottie-pulse": { load: () => import("./files/lottie/lottie-pulse.json") },
  "lottie/lottie-loading-indicator-1": {
    // The entry holds a function and not the animation itself, so reading the table loads nothing;
    // `import()` runs when `load` is called.
    load: () => import("./files/lottie/lottie-loading-indicator-1.json"),
  },
  "lottie/lottie-loading-indicator-2": {
    // `load` gives a promise. A file that cannot be fetched rejects it, so the failure reaches the
    // caller of `load`.
    load: () => import("./files/lottie/lottie-loading-indicator-2.json"),
  },
  "lottie/lottie-pairing-success": { load: () => import("./files/lottie/lottie-pairing-success.json") },
  "lottie/firmware-update": { load: () => import("./files/lottie/firmware-update.json") },
  "lottie/onboarding/onboarding-nudge": {
    // The path is written out as a literal because a bundler has to see it to pack the file; it
    // cannot follow a path put together from the key.
    load: () => import("./files/lottie/onboarding/onboarding-nudge.json"),
  },
  "lottie/onboarding/tap-4": { load: () => import("./files/lottie/onboarding/tap-4.json") },
  "lottie/onboarding/double-tap": { load: () => import("./files/lottie/onboarding/double-tap.json") },
  "lottie/onboarding/press-drag-release-4": {
    // Once the file has loaded, a further call gets the same module again.
    load: () => import("./files/lottie/onboarding/press-drag-release-4.json"),
  },
  "lottie/onboarding/zoom-in-4": { load: () => import("./files/lottie/onboarding/zoom-in-4.json") },
  "lottie/onboarding/zoom-out-4": { load: () => import("./files/lottie/onboarding/zoom-out-4.json") },
  "lottie/onboarding/swipe-left-4": { load: () => import("./files/lottie/onboarding/swipe-left-4.json") },
  "lottie/onboarding/swipe-right-4": { load: () => import("./files/lottie/onboarding/swipe-right-4.json") },
  "lottie/onboarding/small-swipe-up-4": {
    load: () => import("./files/lottie/onboarding/small-swipe-up-4.json"),
  },
  "lottie/onboarding/small-swipe-down-4": {
    load: () => import("./files/lottie/onboarding/small-swipe-down-4.json"),
  },
  "lottie/onboarding/small-swipe-up-down-4": {
    // The key is the file's path below `files`, without its ending.
    load: () => import("./files/lottie/onboarding/small-swipe-up-down-4.json"),
  },
  "lottie/onboarding/portrait-to-lanscape-black": {
    // Key and file name share this spelling, and a change to one needs the same change to the
    // other.
    load: () => import("./files/lottie/onboarding/portrait-to-lanscape-black.json"),
  },
  "lottie/onboarding/landscape-to-portrait-black": {
    load: () => import("./files/lottie/onboarding/landscape-to-portrait-black.json"),
  },
};
