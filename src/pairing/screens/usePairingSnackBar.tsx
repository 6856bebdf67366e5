/*
 * Keeps at most one notice in state and draws it as a snack bar with a link to the remedy. A
 * caller hands a notice to `complain`, which shows it or replaces the one before; closing the bar
 * clears it. The hook returns the element as well, so nothing is seen until the page renders
 * `snackBar`.
 */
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

interface PairingSnackBarProps extends Complaint {
  visible: boolean;
  onLearnMore: () => void;
  onDismiss: () => void;
}

export function PairingSnackBar({
  visible,
  titleTx,
  titleTxOptions = {},
  onLearnMore,
  onDismiss,
}: PairingSnackBarProps) {
  const theme = useTheme();
  return (
    <Snackbar
      closeButton
      duration={SnackbarDuration.MEDIUM}
      onCloseButtonClick={onDismiss}
      onDismiss={onDismiss}
      preset="secondary"
      titleTx={titleTx}
      visible={visible}
    >
      <Text
        numberOfLines={4}
        style={[getSnackbarPresets(theme).default.subtitle, { color: theme.cm.surface }]}
      >
        {titleTx && translate(titleTx, titleTxOptions)}
        <Text
          accessibilityRole="link"
          onPress={onLearnMore}
          style={[theme.typography.styles.bold, { color: theme.cm.surface }]}
          testID="pairingSnackbar_learnMore_text"
          tx="pairingPermissions.learnMore"
        />
      </Text>
    </Snackbar>
  );
}

/** Says what the phone doesn't allow yet. The page places `snackBar` anywhere. */
export function usePairingSnackBar() {
  const [notice, setNotice] = useState<Notice>();
  const hide = useCallback(() => setNotice(undefined), []);

  const learnMore = () => {
    // A notice that stays open outlasts the visit to the other page and goes when it is dismissed
    // or replaced.
    if (!notice?.staysOpen) hide();
    // Still works after `hide`, because `notice` is the value of this render and the cleared state
    // comes with the next.
    notice?.onLearnMore();
  };

  const snackBar = (
    <PairingSnackBar
      onDismiss={hide}
      onLearnMore={learnMore}
      titleTx={notice?.titleTx}
      titleTxOptions={notice?.titleTxOptions}
      visible={notice !== undefined}
    />
  );
  // The bare state setter keeps its identity between renders, so callers can list it as a
  // dependency.
  return { complain: setNotice, snackBar };
}
