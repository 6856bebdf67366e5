export { AccountDashboardWebScreen } from "./AccountDashboardWebScreen";
export { Subscriptions } from "./Subscriptions";
