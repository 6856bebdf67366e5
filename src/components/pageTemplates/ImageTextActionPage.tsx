/*
 * Lays out a scrolling screen whose centred column stacks a picture, a heading, up to two
 * explanations and the owner's children, with the buttons in the footer. One fitted picture size
 * steers the layout: it sizes the picture and its badge and decides whether the column moves up to
 * save height. The title key feeds both the heading and the page title. The props are handed whole
 * to the buttons, which pick their texts, actions and styles out of them.
 */
import type { ReactElement, ReactNode } from "react";
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { usePageTitle } from "../header/usePageTitle";
import { Image } from "../image/Image";
import { Screen } from "../screen/Screen";
import { Shadow } from "../shadow/Shadow";
import { OptionalText } from "../text/OptionalText";
import type { TextProps } from "../text/Text";
import { type PageActions, PageButtons } from "./PageButtons";

/** Without a `primaryAction` there is no primary button. */
export interface ImageTextActionPageProps extends PageActions {
  /** Begins the identifiers of everything on the page. */
  pageName: string;
  header?: ReactElement;
  assetSourceName?: ImageKey;
  /**
   * Comes after the fitted size in the style list, so a width or height given here wins over it.
   * The badge doesn't follow: its side is still taken from the fitted size.
   */
  assetSourceStyle?: StyleProp<ImageStyle>;
  /** A small picture over the corner of the large one. */
  iconSource?: ImageKey;
  titleTx?: TextProps["tx"];
  titleTxOptions?: TextProps["txOptions"];
  messageTx?: TextProps["tx"];
  messageTxOptions?: TextProps["txOptions"];
  messageStyle?: StyleProp<TextStyle>;
  secondMessageTx?: TextProps["tx"];
  secondMessageTxOptions?: TextProps["txOptions"];
  children?: ReactNode;
  hasFooterTopShadow?: boolean;
}

/**
 * Serves both as the side asked for and as the mark of a low window: a fitted square below it
 * switches the page to the close spacing.
 */
const PICTURE_SIDE = 240;
/** Of the picture's side. */
const BADGE_SHARE = 1 / 3;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center" },
  column: { alignItems: "center", marginTop: 50 },
  closeColumn: { marginTop: 0 },
  badge: { position: "absolute", top: 0, right: 0 },
  title: { textAlign: "center", marginTop: 32, marginBottom: 8, marginHorizontal: 16 },
  closeTitle: { marginTop: 8 },
  message: { textAlign: "center", paddingHorizontal: 16 },
  secondMessage: { marginTop: 32 },
  fullWidth: { width: "100%" },
  unpadded: { paddingHorizontal: 0 },
  shadowedFooter: { padding: 8 },
});

/** A whole page with a picture, a headline, an explanation and buttons. */
export function ImageTextActionPage(props: ImageTextActionPageProps) {
  const { pageName, assetSourceName, iconSource, titleTx, messageTx, secondMessageTx } = props;
  // Without a title key nothing is translated, but the hook still runs, as hooks must be called in
  // the same order at each drawing.
  usePageTitle(titleTx && String(translate(titleTx, props.titleTxOptions ?? {})));
  const { cm, images, typography } = useTheme();
  const pictureSize = useFittingSquare(PICTURE_SIDE);
  // A square of 180 is below 240, so the column's top margin falls from 50 to 0 and the title's
  // from 32 to 8, which gives 74 points back to the texts.
  const isLow = pictureSize.height < PICTURE_SIDE;
  // At the full 240 the badge measures 80, and at 180 it measures 60, so it covers the same share
  // of the picture.
  const badgeSide = BADGE_SHARE * pictureSize.width;
  const muted = { color: cm.onsurfacevariant };

  // `PageButtons` draws a primary button unless told otherwise, so a missing action has to be
  // passed on here as false.
  const buttons = <PageButtons actions={props} hasPrimary={Boolean(props.primaryAction)} name={pageName} />;
  // With the shadow, the screen's footer wrapper gives up its side padding so that the shadow can
  // span the full width. The 8 points inside then keep the buttons off the edges.
  const footer = props.hasFooterTopShadow ? (
    <Shadow preset="top" distance={20} style={styles.fullWidth}>
      <View style={[styles.shadowedFooter, { backgroundColor: cm.surface }]}>{buttons}</View>
    </Shadow>
  ) : (
    <View>{buttons}</View>
  );

  return (
    <Screen
      preset="scroll"
      header={props.header}
      footer={footer}
      footerWrapperStyle={props.hasFooterTopShadow && styles.unpadded}
      testID={`${pageName}_screen`}
    >
      <View style={[styles.page, { backgroundColor: cm.surface }]}>
        <View style={[styles.column, isLow && styles.closeColumn]}>
          <View>
            {assetSourceName && (
              <Image
                source={images[assetSourceName]}
                style={[pictureSize, props.assetSourceStyle]}
                testID={`${pageName}_image`}
              />
            )}
            {iconSource && (
              <Image
                source={images[iconSource]}
                style={[styles.badge, { width: badgeSide, height: badgeSide }]}
                testID={`${pageName}_image_icon`}
              />
            )}
          </View>
          <OptionalText
            accessibilityRole="header"
            tx={titleTx}
            txOptions={props.titleTxOptions}
            style={[typography.types.h2, typography.styles.regular, styles.title, isLow && styles.closeTitle]}
            testID={`${pageName}_title`}
          />
          <OptionalText
            tx={messageTx}
            txOptions={props.messageTxOptions}
            style={[styles.message, muted, props.messageStyle]}
            testID={`${pageName}_subText`}
          />
          <OptionalText
            tx={secondMessageTx}
            txOptions={props.secondMessageTxOptions}
            style={[styles.message, styles.secondMessage, muted]}
            testID={`${pageName}_secondSubText`}
          />
          {props.children}
        </View>
      </View>
    </Screen>
  );
}
