import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { AppPermissionOverlay, isPermissionOverlayDue } from "@/auth";
import { logger } from "@/core/logger";
import { Page } from "./Page";

/** Asks once for what the phone has to allow. It stays on afterwards, for the user's way back from the settings. */
export function PermissionQuestion() {
  const [isDue, setDue] = useState(false);
  const [isVisible, setVisible] = useState(true);

  useFocusEffect(
    useCallback(() => {
      isPermissionOverlayDue().then(
        (due) => due && setDue(true),
        (error: unknown) => logger.error("Failed to remember that the permissions were asked for:", error),
      );
    }, []),
  );

  return (
    isDue && (
      <Page>
        <AppPermissionOverlay visible={isVisible} setVisible={setVisible} />
      </Page>
    )
  );
}
