import { Header, Screen } from "@/components";

// Tabs whose features are not built yet: a title, and no promises.

export const RulesTab = () => <Screen header={<Header headerTx="home.rulesTabLabel" />} />;
export const ActivityTab = () => <Screen header={<Header headerTx="home.activityTabLabel" />} />;
