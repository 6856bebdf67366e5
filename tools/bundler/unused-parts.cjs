/**
 * Parts of libraries that the app never reaches, though what it does use imports them. Release builds for the browser go
 * without them. A part belongs here only if no setting, no text and no device can lead to it.
 */
const unusedParts = [
  // Lists that are animated as a whole, and what stands for animations in tests.
  {
    library: "react-native-web",
    parts: ["./components/AnimatedFlatList", "./components/AnimatedSectionList", "./AnimatedMock"],
  },
  // Headers of the navigation library: every screen brings its own.
  { library: "@react-navigation/elements", parts: ["./Header/Header.js", "./Header/HeaderBackButton.js"] },
  // With which it works out the colours that nobody gives, and those of badges on its tabs.
  { library: "@react-navigation", parts: ["color"] },
  // Pages that are opened by an address: none of the app's has one.
  {
    library: "@react-navigation/core",
    parts: [
      "./getStateFromPath.js",
      "./getPathFromState.js",
      "./getActionFromState.js",
      "./validatePathConfig.js",
      "./StaticNavigation.js",
    ],
  },
  // The container that would follow the address bar: `platform/navigationContainer.web.tsx` takes its place.
  { library: "@react-navigation/native", parts: ["./NavigationContainer.js"] },
  // Menus that slide in from the side.
  { library: "@react-navigation/routers", parts: ["./DrawerRouter.js"] },
  // The phones' own screens: in a browser a screen is a view.
  { library: "@react-navigation", parts: ["react-native-screens"] },
];

exports.isUnusedPart = (name, { dev, originModulePath }, platform) =>
  platform === "web" &&
  !dev &&
  unusedParts.some(
    ({ library, parts }) => parts.includes(name) && originModulePath.includes(`/node_modules/${library}/`),
  );
