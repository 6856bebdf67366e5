/** `snackbarTitle` is what the dashboard says when it shows. */
type DashboardParams = { snackbarTitle?: string } | undefined;

declare module "@/core/navigation/routes" {
  interface HomeTabs {
    dashboardRoot: DashboardParams;
  }

  interface Routes {
    dashboard: DashboardParams;
    dashboardAddTile: undefined;
  }
}

export {};
