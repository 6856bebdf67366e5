/*
 * Lists each field of the configuration store's snapshot as a row, with its name as title and its
 * value as text, so that a field added to the store appears here by itself.
 */
import { observer } from "mobx-react-lite";
import { getSnapshot, isStateTreeNode } from "mobx-state-tree";
import { ListItem } from "@/components";
import { useStores } from "@/core/rootStore";
import { AccountPage } from "../AccountPage";

/**
 * Missing values are handled first, so an absent token shows a dash and a present one dots: one
 * can tell whether it is there without seeing it.
 */
function toShownText(name: string, value: unknown): string {
  if (value === undefined || value === null) return "—";
  // Whoever looks over a developer's shoulder must not take the credential along.
  if (name === "configToken") return "••••••";
  return typeof value === "object" ? JSON.stringify(value, null, 2) : String(value);
}

/** All that the app's configuration holds. */
export const AppConfigScreen = observer(function AppConfigScreen() {
  const configStore: unknown = useStores().configStore;
  // getSnapshot throws for anything but a state tree node; then the page stays empty.
  const fields = isStateTreeNode(configStore) ? Object.entries<unknown>(getSnapshot(configStore)) : [];
  return (
    <AccountPage headerText="App Configuration" testID="appConfig">
      {fields.map(([name, value]) => (
        <ListItem
          key={name}
          subtitle={toShownText(name, value)}
          subtitleNumberOfLines={0}
          testID={`appConfig_${name}`}
          title={name}
        />
      ))}
    </AccountPage>
  );
});
