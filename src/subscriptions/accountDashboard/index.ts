export { openExternalBrowserCheckout } from "./externalBrowser";
export { type DashboardRequest, type DashboardSource, navigateToAccountDashboard } from "./navigate";
