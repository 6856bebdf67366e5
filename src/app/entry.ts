import { registerRootComponent } from "expo";
import { AppRegistry } from "react-native";
import { fetchSeveralFiles } from "@/platform/codeFiles";
import { holdSplash } from "@/platform/splash";
import { App } from "./App";
import { name } from "./appName";

fetchSeveralFiles();
holdSplash();

// Expo's launcher has a name of its own for the root component; a host app asks for it by the app's.
AppRegistry.registerComponent(name, () => App);
registerRootComponent(App);
