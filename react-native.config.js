const { firebaseFiles } = require("./tools/services.cjs");

const firebase = ["app", "analytics", "crashlytics", "remote-config"].map(
  (name) => `@react-native-firebase/${name}`,
);

/** Keeps native code out of the phone's project that couldn't start there. */
const platforms = Object.fromEntries(
  ["android", "ios"].filter((platform) => !(platform in firebaseFiles)).map((platform) => [platform, null]),
);

module.exports = {
  dependencies: {
    ...Object.fromEntries(firebase.map((name) => [name, { platforms }])),
    // On iOS it would take over all notifications, and the app needs it for Android's background work only.
    "react-native-notify-kit": { platforms: { ios: null } },
  },
};
