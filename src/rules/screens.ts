import { lazyScreen, type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";

const loadSceneEditors = () => import("./editors/scenes");

const screens: ScreenTable = {
  scenesCreateEdit: {
    component: lazyScreen(async () => (await import("./editors/ScenesCreateEdit")).ScenesCreateEdit),
    // Swiping back would leave all pages of the scene at once.
    options: { gestureEnabled: false },
  },
  sceneEditName: lazyScreen(async () => (await loadSceneEditors()).SceneEditName),
  scenesEditDetails: lazyScreen(async () => (await loadSceneEditors()).ScenesEditDetails),
  scenesEditDevice: lazyScreen(async () => (await loadSceneEditors()).SceneEditDevice),
};

export const getRulesScreenStack = (stack: RootStack) => registerScreens(stack, screens);
