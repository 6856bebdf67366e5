import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Button, Image, ListItem, ListItemVariants, Overlays, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useStores } from "../stores";
import { useAppPermissions } from "./useAppPermissions";

interface AppPermissionOverlayProps {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Leads on once the user has been asked for everything. */
  successConfirm?: () => void;
}

const styles = StyleSheet.create({
  picture: { width: 240, height: 240, alignSelf: "center" },
  centred: { textAlign: "center" },
});

/** Tells a new user what the app would like to be allowed, then has the phone ask. */
export const AppPermissionOverlay = observer(function AppPermissionOverlay({
  visible,
  setVisible,
  successConfirm,
}: AppPermissionOverlayProps) {
  const { brandName = "" } = useStores().configStore;
  const { images, spacing } = useTheme();
  const askForPermissions = useAppPermissions(successConfirm);
  const close = () => setVisible(false);

  return (
    <Overlays
      visible={visible}
      titleTx="pairingPermissions.permissionInfo.appPermissions.title"
      footerElement={
        <Button
          tx="pairingPermissions.permissionInfo.appPermissions.primaryText"
          onPress={() => {
            close();
            void askForPermissions();
          }}
          testID="appPermissionOverlay_primary_button"
        />
      }
      onDismiss={close}
      onRequestClose={close}
    >
      <View style={{ gap: spacing.sizes[3] }}>
        <Image
          source={images["instruct_devices_configure-device"]}
          style={styles.picture}
          testID="appPermissionOverlay_image"
        />
        <Text
          tx="pairingPermissions.permissionInfo.appPermissions.message"
          style={styles.centred}
          testID="appPermissionOverlay_text"
        />
        <ListItem
          version={2}
          variant={ListItemVariants.BULLET}
          bulletLetter="1"
          title={translate("pairingPermissions.permissionInfo.appPermissions.notification.title", {
            brandName,
          })}
          subtitle={translate("pairingPermissions.permissionInfo.appPermissions.notification.subtitle")}
          testID="appPermissionOverlay_item_1"
        />
        <ListItem
          version={2}
          variant={ListItemVariants.BULLET}
          bulletLetter="2"
          title={translate("pairingPermissions.permissionInfo.appPermissions.bluetooth.title")}
          subtitle={translate("pairingPermissions.permissionInfo.appPermissions.bluetooth.subtitle")}
          testID="appPermissionOverlay_item_2"
        />
      </View>
    </Overlays>
  );
});
