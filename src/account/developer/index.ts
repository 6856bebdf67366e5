export { AppConfigScreen } from "./AppConfigScreen";
export { DebugScreen } from "./DebugScreen";
export { DiagnosticsScreen } from "./DiagnosticsScreen";
export { WebsocketEventsScreen } from "./WebsocketEventsScreen";
