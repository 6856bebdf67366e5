import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { buildSettings } from "@/common/buildInfo";
import "@/platform/backgroundPushes";
import { offerControls } from "@/demo-cloud";
import { drawListsAtOnce } from "@/platform/interactions";
import { monitoredRoot } from "@/platform/monitoredRoot";
import { holdSplash } from "@/platform/splash";
import { App } from "./App";
import { name } from "./appName";

export { loadFeatures } from "./loadFeatures";

drawListsAtOnce();
holdSplash();
void offerControls();

const Root = buildSettings.errorMonitoringDsn ? monitoredRoot(App) : App;

// Expo's launcher has a name of its own for the root component; a host app asks for it by the app's.
AppRegistry.registerComponent(name, () => Root);
registerRootComponent(Root);
