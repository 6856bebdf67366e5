declare module "@/core/navigation/routes" {
  interface Routes {
    /** The tabs; what isn't about the first to show is for the one that it names. */
    home:
      | {
          initialRouteName?: keyof HomeTabParams;
          initialRulesTab?: string;
          idNewScene?: string;
          /** What the dashboard says when it shows. */
          snackbarTitle?: string;
          /** The page at which the devices tab opens: 0 the devices, 1 the groups. */
          tabIndex?: number;
        }
      | undefined;
  }
}

export {};
