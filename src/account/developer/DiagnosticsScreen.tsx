/*
 * Uploads the log files under a name built from the build's configuration, the signed-in user and
 * the current time, and shows how it went. `status` drives the page: while it is empty the button
 * can be pressed, and from the first press on it holds text, so the button stays disabled until
 * the screen is mounted again.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Button, Text } from "@/components";
import { logger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { operatingSystem } from "@/platform/deviceInfo";
import { AccountPage, BesideRows } from "../AccountPage";

/** Sends the app's log files to the developers, once for each time that it is opened. */
export const DiagnosticsScreen = observer(function DiagnosticsScreen() {
  const { authenticationStore, configStore } = useStores();
  const [status, setStatus] = useState("");
  const [key, setKey] = useState("");

  const submit = async () => {
    const { brand, environment } = configStore;
    // The folder ends in a slash, so that `folder + fileName` below is the whole key.
    const folder = `${brand}/${environment}/${operatingSystem}/`;
    // A missing profile and an empty email both give the plain word "user".
    const user = authenticationStore.profile?.email || "user";
    const fileName = `${brand}-${environment}-${operatingSystem}-${user}-${Date.now()}.zip`;
    setStatus("Uploading...");
    setKey(folder + fileName);
    try {
      const place = await logger.uploadLogs(folder, fileName);
      setStatus(
        place ? "Upload completed successfully" : "Nothing was uploaded: this build keeps no log files",
      );
    } catch (error) {
      // An Error's `message` is not enumerable, so spreading and `JSON.stringify` would both drop
      // it. It is added by hand, next to enumerable fields such as a code.
      const details = error instanceof Error ? { ...error, message: error.message } : error;
      setStatus(`FAILED to upload logs: ${JSON.stringify(details)}`);
    }
  };

  return (
    <AccountPage headerText="Diagnostics" testID="diagnostics">
      <BesideRows>
        {status ? <Text preset="semibold" text={status} testID="diagnostics_status" /> : null}
        {key ? <Text selectable text={`- Key: ${key}`} testID="diagnostics_key" /> : null}
        <Button
          disabled={status !== ""}
          isGrave
          onPress={() => void submit()}
          testID="diagnostics_submit"
          title="Submit Logs"
        />
      </BesideRows>
    </AccountPage>
  );
});
