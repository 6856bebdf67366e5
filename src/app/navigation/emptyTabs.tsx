import { EmptyState, Header, Screen } from "@/components";

// Tabs whose features are not built yet: a title, and no promises.

export const ActivityTab = () => (
  <Screen header={<Header version={2} headerTx="home.activityTabLabel" />}>
    <EmptyState state={{ subtitleTx: "emptyTabs.activity" }} version={2} />
  </Screen>
);
