import type { ReactElement, ReactNode } from "react";
import { StyleSheet } from "react-native";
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
import { MIN_PICTURE_SIDE, YieldingPicture } from "./YieldingPicture";

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  centred: { textAlign: "center" },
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
  const gap = spacing.sizes[4];
  const { isLow } = usePageSize();
  const texts = textsTx.map((tx) => <Text key={tx} tx={tx} style={styles.centred} />);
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
            <YieldingPicture side={side} gap={gap}>
              {(size) => <Image source={images[picture]} style={{ width: size, height: size }} />}
            </YieldingPicture>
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
          {isLow && texts}
          {children}
          {!isLow && texts}
        </>
      )}
    </Screen>
  );
}
