import { useCallback, useState } from "react";
import { getSnackbarPresets, Snackbar, SnackbarDuration, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import type { Complaint } from "../flow/permissions";

interface Notice extends Complaint {
  /** The way to put it right. */
  onLearnMore: () => void;
  /** It stays while the user is on that way. */
  staysOpen?: boolean;
}

/** Says what the phone doesn't allow yet. The page places `snackBar` anywhere. */
export function usePairingSnackBar() {
  const theme = useTheme();
  const [notice, setNotice] = useState<Notice>();
  const hide = useCallback(() => setNotice(undefined), []);

  const learnMore = () => {
    if (!notice?.staysOpen) hide();
    notice?.onLearnMore();
  };

  const snackBar = (
    <Snackbar
      closeButton
      duration={SnackbarDuration.MEDIUM}
      onCloseButtonClick={hide}
      onDismiss={hide}
      preset="secondary"
      titleTx={notice?.titleTx}
      visible={notice !== undefined}
    >
      <Text
        numberOfLines={4}
        style={[getSnackbarPresets(theme).default.subtitle, { color: theme.cm.surface }]}
      >
        {notice?.titleTx && translate(notice.titleTx, notice.titleTxOptions ?? {})}
        <Text
          accessibilityRole="link"
          onPress={learnMore}
          style={[theme.typography.styles.bold, { color: theme.cm.surface }]}
          testID="pairingSnackbar_learnMore_text"
          tx="pairingPermissions.learnMore"
        />
      </Text>
    </Snackbar>
  );
  return { complain: setNotice, snackBar };
}
