/** `snackbarTitle` is what the dashboard says when it shows. */
type DashboardParams = { snackbarTitle?: string } | undefined;

export interface DashboardRoutes {
  dashboard: DashboardParams;
  dashboardAddTile: undefined;
}

declare module "@/core/navigation/routes" {
  interface HomeTabs {
    dashboardRoot: DashboardParams;
  }

  interface Routes extends DashboardRoutes {}
}
