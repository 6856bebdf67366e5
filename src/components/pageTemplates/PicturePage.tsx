import { type ReactElement, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { usePageTitle } from "../header/usePageTitle";
import { Image } from "../image/Image";
import { LoadingIndicator } from "../loading/LoadingIndicator";
import { Screen } from "../screen/Screen";
import { Text, type TextProps } from "../text/Text";

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  centred: { textAlign: "center" },
  // As much as the texts leave, with the gap to them, so that nothing is taken where there is no room.
  pictureRoom: { flexGrow: 1, flexBasis: 0 },
  picture: { position: "absolute", top: 0, width: "100%", height: "auto" },
});

interface PicturePageProps {
  header: ReactElement;
  picture?: ImageKey;
  titleTx?: TranslationKey;
  titleTxOptions?: TextProps["txOptions"];
  textsTx?: readonly TranslationKey[];
  /** Shows that the cloud is being asked, in the place of the rest. */
  isWaiting?: boolean;
  waitingTx?: TranslationKey;
  /** Stands below the title, also while the page waits. */
  children?: ReactNode;
  /** Buttons, one below the other. */
  footer?: ReactNode;
  testID: string;
}

const PICTURE_SIDE = 240;
/** Of the window's height: on small phones the picture gives way to the text. */
const PICTURE_SHARE = 0.28;
const MIN_PICTURE_SIDE = 80;

/** How large a page's picture can be beside all else, which takes `restHeight` with letters of the usual size; 0 for none. */
export function usePictureSide(restHeight = 0): number {
  const { fontScale, height } = usePageSize();
  const side = Math.min(PICTURE_SIDE, PICTURE_SHARE * height, height - restHeight * Math.max(1, fontScale));
  return side < MIN_PICTURE_SIDE ? 0 : side;
}

/** A page that explains something in a few words below a picture, all of it in the middle of the free height. */
export function PicturePage(props: PicturePageProps) {
  const { picture, titleTx, textsTx = [], isWaiting = false, waitingTx, children, footer, testID } = props;
  usePageTitle(titleTx && String(translate(titleTx, props.titleTxOptions ?? {})));
  const { images, spacing } = useTheme();
  const side = usePictureSide();
  const [pictureHeight, setPictureHeight] = useState(side);
  const gap = spacing.sizes[4];
  return (
    <Screen
      preset="scroll"
      header={props.header}
      footer={footer}
      contentStyle={[styles.content, { padding: gap, gap }]}
      testID={testID}
    >
      {isWaiting ? (
        <>
          <LoadingIndicator absolute={false} />
          {waitingTx && <Text tx={waitingTx} style={styles.centred} />}
          {children}
        </>
      ) : (
        <>
          {picture && (
            <View
              onLayout={({ nativeEvent }) => setPictureHeight(nativeEvent.layout.height - gap)}
              style={[styles.pictureRoom, { width: side, maxHeight: side + gap, marginBottom: -gap }]}
            >
              {pictureHeight >= MIN_PICTURE_SIDE && (
                <Image source={images[picture]} style={[styles.picture, { bottom: gap }]} />
              )}
            </View>
          )}
          {titleTx && (
            <Text
              accessibilityRole="header"
              version={2}
              preset="headline2"
              tx={titleTx}
              txOptions={props.titleTxOptions}
              style={styles.centred}
              testID={`${testID}_title`}
            />
          )}
          {children}
          {textsTx.map((tx) => (
            <Text key={tx} tx={tx} style={styles.centred} />
          ))}
        </>
      )}
    </Screen>
  );
}
