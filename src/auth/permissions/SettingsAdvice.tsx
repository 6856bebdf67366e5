/*
 * The two parts of the sheet shown when a permission was refused: the explanation with its
 * picture, and the button that leads to the settings. Both find their texts by putting the
 * permission's name into a translation key, so they hold no logic about the permission itself;
 * what a press does is left to the caller.
 */
import { Button } from "@/components";
import { PictureAdvice } from "@/components/pageTemplates/PictureAdvice";
import type { ImageKey } from "@/content/images";

export type SettingsPermission = "notification" | "bluetooth";

/**
 * The test ID isn't always the permission's own name: "notification" gives "notifications", as in
 * "notifications_overlay_primary_btn".
 */
const looks: Record<SettingsPermission, { picture: ImageKey; testID: string }> = {
  notification: { picture: "notifications", testID: "notifications" },
  bluetooth: { picture: "bluetooth_permissions", testID: "bluetooth" },
};

/** Why the permission matters, and that only the phone's settings can give it now. */
export function SettingsAdvice({ permission }: { permission: SettingsPermission }) {
  const { picture, testID } = looks[permission];
  // `as const` keeps the literal type, so the keys built from it can still be checked as
  // translation keys instead of widening to string.
  const overlay = `pairingPermissions.permissionInfo.appPermissions.${permission}.overlay` as const;
  return (
    <PictureAdvice
      picture={picture}
      lines={[
        { tx: `${overlay}.message1`, testID: `${testID}_overlay_message1` },
        { tx: `${overlay}.message2`, testID: `${testID}_overlay_message2` },
      ]}
      testID={`${testID}_overlay_image`}
    />
  );
}

interface SettingsButtonProps {
  permission: SettingsPermission;
  onPress: () => void;
}

export function SettingsButton({ permission, onPress }: SettingsButtonProps) {
  return (
    <Button
      tx={`pairingPermissions.permissionInfo.appPermissions.${permission}.overlay.primaryText`}
      onPress={onPress}
      testID={`${looks[permission].testID}_overlay_primary_btn`}
    />
  );
}
