import { EmptyState, Header, Screen } from "@/components";

// Tabs whose features are not built yet: a title, and no promises.

export const RulesTab = () => (
  <Screen header={<Header headerTx="home.rulesTabLabel" />}>
    <EmptyState state={{ subtitleTx: "emptyTabs.rules" }} version={2} />
  </Screen>
);

export const ActivityTab = () => (
  <Screen header={<Header headerTx="home.activityTabLabel" />}>
    <EmptyState state={{ subtitleTx: "emptyTabs.activity" }} version={2} />
  </Screen>
);
