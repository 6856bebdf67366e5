/*
 * Shows a sheet with a picture, a message and the shared page buttons, and draws nothing while it
 * is hidden. Whether it is open is up to the owner, since the sheet keeps no state and reports
 * both ways of closing through the same callback. The title is translated here and handed over as
 * text, while the message goes on as a key.
 */
import { type ImageStyle, type StyleProp, StyleSheet, View } from "react-native";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { Image } from "../image/Image";
import { Overlays } from "../overlays/Overlays";
import { Text, type TextProps } from "../text/Text";
import { type PageActions, PageButtons } from "./PageButtons";

/**
 * The buttons are drawn without `hasPrimary`, so the primary one is there even when no
 * `primaryAction` is given.
 */
export interface MultiUserOverlayProps extends PageActions {
  visible: boolean;
  titleTx: TranslationKey;
  titleTxOptions?: Parameters<typeof translate>[1];
  messageTx?: TextProps["tx"];
  messageTxOptions?: TextProps["txOptions"];
  assetSourceName?: ImageKey;
  assetSourceStyle?: StyleProp<ImageStyle>;
  /** However the user closes it; the owner then sets `visible` to false. */
  onDismiss?: () => void;
}

const styles = StyleSheet.create({
  content: { height: "60%", alignItems: "center", paddingTop: 16 },
  picture: { width: 240, height: 240, marginBottom: 32 },
  message: { marginTop: 8, textAlign: "center" },
  footer: { height: 150, marginBottom: 24 },
});

/** A bottom sheet with a picture, a message and one or two buttons. No page shows it. */
export function MultiUserOverlay(props: MultiUserOverlayProps) {
  // Read before the early return, because the same hooks must run whether or not the sheet is
  // visible.
  const { cm, images } = useTheme();
  if (!props.visible) return null;
  // Without options `translate` gets the key alone. A result that isn't a string is dropped below,
  // and the sheet then has no title.
  const title = props.titleTxOptions
    ? translate(props.titleTx, props.titleTxOptions)
    : translate(props.titleTx);
  return (
    <Overlays
      visible
      footerElement={<PageButtons actions={props} name="multiUserOverlay" />}
      footerStyle={styles.footer}
      onDismiss={props.onDismiss}
      onRequestClose={props.onDismiss}
      title={typeof title === "string" ? title : undefined}
    >
      <View style={styles.content}>
        <Image
          source={props.assetSourceName && images[props.assetSourceName]}
          style={[styles.picture, props.assetSourceStyle]}
          testID="multiUserOverlay_image"
        />
        <Text
          tx={props.messageTx}
          txOptions={props.messageTxOptions}
          style={[styles.message, { color: cm.onsurfacevariant }]}
          testID="multiUserOverlay_text"
        />
      </View>
    </Overlays>
  );
}
