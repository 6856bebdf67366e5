import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Image, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { useStores } from "@/core/rootStore";
import type { PermissionType } from "../vocabulary";
import { permissionContent, permissionTxOptions } from "./permissionContent";

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  picture: { width: 240, height: 240 },
  centred: { textAlign: "center" },
});

interface PermissionAdviceProps {
  kind: PermissionType;
  /** Sheets have a title of their own. */
  showsTitle?: boolean;
  /** Begins the identifiers of its parts. */
  name: string;
}

/** Why pairing needs a permission. */
export const PermissionAdvice = observer(function PermissionAdvice({
  kind,
  showsTitle = false,
  name,
}: PermissionAdviceProps) {
  const { images, spacing, styles: shared } = useTheme();
  const { brandName } = useStores().configStore;
  const { image, titleTx, lines } = permissionContent[kind];
  return (
    <View style={[styles.content, { gap: spacing.sizes[4] }]}>
      <Image source={images[image]} style={styles.picture} testID={`${name}_image`} />
      {showsTitle && (
        <Text
          accessibilityRole="header"
          style={[shared.h2, styles.centred]}
          tx={titleTx}
          testID={`${name}_title`}
        />
      )}
      {lines.map((line, index) => (
        <Text
          key={line}
          style={styles.centred}
          tx={line}
          txOptions={permissionTxOptions(brandName)}
          testID={`${name}_line${index + 1}`}
        />
      ))}
    </View>
  );
});
