/*
 * Fills a screen that has nothing to list with pictures, texts and buttons taken from one content
 * object. EmptyState picks one of two layouts by version; both share Asset for the themed picture
 * and StateButton for the two main actions, and differ in text styles, button order and the fields
 * they read. Pictures and buttons drop out when their field is absent, so a content object names
 * just what it needs. No state is kept here: what is drawn follows from the props and the theme.
 */
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from "react-native";
import { Pressable, StyleSheet, View } from "react-native";
import type { TranslationKey } from "@/content/i18n";
import type { IllustrationName } from "@/content/illustrations";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { Button, type ButtonProps } from "../button/Button";
import { IdentifiedButton } from "../button/IdentifiedButton";
import { Icon } from "../icon/Icon";
import { Image } from "../image/Image";
import { OptionalText } from "../text/OptionalText";
import { MAX_TITLE_SCALE, Text } from "../text/Text";
import { INDICATOR_HEIGHT, TabIndicator, type TabIndicatorProps } from "./TabIndicator";

/** What a screen shows in place of an empty list. */
export interface EmptyStateContent {
  /** First generation: a drawing, or else a picture from an address. */
  illustration?: IllustrationName;
  imageUri?: string;
  /**
   * Looked up in the theme's images by both layouts. In the first it is drawn besides an
   * illustration or imageUri, not instead of them.
   */
  assetSource?: ImageKey;
  assetSourceStyle?: StyleProp<ImageStyle>;
  title?: string;
  titleTx?: TranslationKey;
  subtitle?: string;
  subtitleTx?: TranslationKey;
  hint?: string;
  hintTx?: TranslationKey;
  /**
   * Comes last in the styles of title, subtitle and hint, so it overrides their default alignment,
   * size and colour.
   */
  textStyle?: StyleProp<TextStyle>;
  /** First generation. */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Decides whether its button exists: with actionTx alone nothing is drawn.
   */
  action?: () => void;
  actionTx?: TranslationKey;
  actionPreset?: ButtonProps["preset"];
  subAction?: () => void;
  subActionTx?: TranslationKey;
  subActionPreset?: ButtonProps["preset"];
  /** Second generation. */
  subActionVersion?: number;
  /** First generation: a further button. */
  callToActionButtonTx?: TranslationKey;
  /**
   * Unlike action, this does not decide whether the button appears; callToActionButtonTx does.
   */
  callToActionButtonOnPressFn?: () => void;
  /** An arrow that points down at a tab. */
  tabIndicator?: Omit<TabIndicatorProps, "isRecolored">;
}

export interface EmptyStateProps {
  state?: EmptyStateContent;
  /**
   * Exactly 2 selects the second layout; a missing or different number gives the first.
   */
  version?: number;
  /**
   * Read by the first layout alone, where it affects the call to action and not the buttons of
   * action and subAction.
   */
  displayButtonAsLink?: boolean;
}

/**
 * Where styles are combined in an array, the later one wins: contentV2 turns the space-around of
 * content into center, and texts narrows its gap from 16 to 8.
 */
const styles = StyleSheet.create({
  block: { flex: 1, justifyContent: "center" },
  centred: { alignItems: "center" },
  picture: { flexGrow: 1, flexShrink: 1, width: "100%" },
  fill: { width: "100%", height: "100%" },
  content: { flexGrow: 1, width: "100%", justifyContent: "space-around", gap: 16, padding: 16 },
  texts: { gap: 8 },
  contentV2: { justifyContent: "center" },
  text: { textAlign: "center" },
  title: { fontSize: 28, lineHeight: 36 },
  subtitle: { fontSize: 16, lineHeight: 20 },
  actions: { minHeight: 64, justifyContent: "flex-end" },
  callToAction: { zIndex: 1 },
  aboveArrow: { marginBottom: INDICATOR_HEIGHT },
  link: { minHeight: 44, justifyContent: "center" },
  bottom: { padding: 16 },
});

export function EmptyState({ state, version, displayButtonAsLink = false }: EmptyStateProps) {
  if (!state) return null;
  return version === 2 ? (
    <EmptyStateV2 state={state} />
  ) : (
    <EmptyStateV1 state={state} displayButtonAsLink={displayButtonAsLink} />
  );
}

interface PartProps {
  state: EmptyStateContent;
}

function Asset({ state: { assetSource, assetSourceStyle } }: PartProps) {
  // The hook runs before the early return, so that the order of hooks stays the same when
  // assetSource comes or goes.
  const { images } = useTheme();
  if (!assetSource) return null;
  return (
    <View style={styles.picture}>
      <Image
        resizeMethod="scale"
        source={images[assetSource]}
        style={[styles.fill, assetSourceStyle]}
        testID="emptyState_image"
      />
    </View>
  );
}

interface StateButtonProps {
  name: "action" | "subAction";
  onPress?: () => void;
  preset?: ButtonProps["preset"];
  tx?: TranslationKey;
  version?: number;
}

/**
 * Draws an action button for either layout, "secondary" unless a preset is given. Its test id
 * begins with emptyState_action_ or emptyState_subAction_ and ends with the key, in the second
 * layout too.
 */
function StateButton({ name, onPress, preset = "secondary", tx, version }: StateButtonProps) {
  if (!onPress) return null;
  return (
    <IdentifiedButton
      onPress={onPress}
      preset={preset}
      testID={`emptyState_${name}_${tx}`}
      tx={tx}
      version={version}
    />
  );
}

/**
 * Stacks pictures, texts and subAction, then action with the call to action below it. The arrow is
 * always recoloured here and never in the second layout, which is why the content's type leaves
 * isRecolored out.
 */
function EmptyStateV1({ state, displayButtonAsLink }: PartProps & { displayButtonAsLink: boolean }) {
  const { cm, iconSizes } = useTheme();
  const { illustration, imageUri, title, titleTx, subtitle, subtitleTx, hint, hintTx, textStyle } = state;
  const muted = [styles.text, styles.subtitle, { color: cm.onsurfacevariant }, textStyle];
  return (
    <View style={[styles.block, { backgroundColor: cm.surface }, state.containerStyle]}>
      {illustration ? (
        <View style={styles.centred}>
          <Icon
            type="illustration"
            name={illustration}
            size={iconSizes.sizes[9]}
            testID={`emptyState_illustration_${illustration}_icon_`}
          />
        </View>
      ) : (
        imageUri && (
          <Image source={{ uri: imageUri }} style={styles.picture} testID="emptyState_large_imageUri" />
        )
      )}
      <Asset state={state} />
      <View style={styles.content}>
        <View style={styles.texts}>
          <OptionalText
            maxFontSizeMultiplier={MAX_TITLE_SCALE}
            text={title}
            tx={titleTx}
            style={[styles.text, styles.title, textStyle]}
            testID={`emptyState_title_text_${title}`}
          />
          <OptionalText
            preset="subtitle"
            text={subtitle}
            tx={subtitleTx}
            style={muted}
            testID={`emptyState_subtitle_text_${subtitleTx}`}
          />
          <OptionalText
            preset="subtitle"
            text={hint}
            tx={hintTx}
            style={muted}
            testID={`emptyState_hint_text_${hint}`}
          />
        </View>
        <StateButton
          name="subAction"
          onPress={state.subAction}
          preset={state.subActionPreset}
          tx={state.subActionTx}
        />
        <View style={styles.actions}>
          <StateButton name="action" onPress={state.action} preset={state.actionPreset} tx={state.actionTx} />
          <CallToAction state={state} isLink={displayButtonAsLink} />
        </View>
      </View>
      {state.tabIndicator && <TabIndicator {...state.tabIndicator} isRecolored />}
    </View>
  );
}

/**
 * Needs callToActionButtonTx, which serves as both label and test id. With a tab indicator it gets
 * a bottom margin of INDICATOR_HEIGHT, which leaves the arrow room beneath it.
 */
function CallToAction({ state, isLink }: PartProps & { isLink: boolean }) {
  const { cm } = useTheme();
  const { callToActionButtonTx: tx, callToActionButtonOnPressFn: onPress, tabIndicator } = state;
  if (!tx) return null;
  return (
    <View style={[styles.callToAction, tabIndicator && styles.aboveArrow]} testID={`emptyState_${tx}`}>
      {isLink ? (
        <Pressable accessibilityRole="link" onPress={onPress} style={styles.link}>
          <Text tx={tx} style={[styles.text, { color: cm.primary.surface }]} />
        </Pressable>
      ) : (
        <Button onPress={onPress} style={{ backgroundColor: cm.secondary.surface }} tx={tx} />
      )}
    </View>
  );
}

/**
 * Ignores illustration, imageUri, containerStyle and the call to action. Here action stands above
 * subAction, the reverse of the first layout, in a block of their own under the texts. The content
 * can choose the version of the subAction button; it is 2 when left out, while a 0 is kept.
 */
function EmptyStateV2({ state }: PartProps) {
  const { cm } = useTheme();
  // The title's test id is built from its key here, but from its plain text in the first layout,
  // so a test that changes layouts must change more than the prefix.
  const { title, titleTx, subtitle, subtitleTx, hint, hintTx, textStyle } = state;
  const muted = [styles.text, { color: cm.onsurfacevariant }, textStyle];
  return (
    <View style={[styles.block, { backgroundColor: cm.surface }]}>
      <Asset state={state} />
      <View style={[styles.content, styles.contentV2, styles.texts]}>
        <OptionalText
          version={2}
          preset="headline1"
          maxFontSizeMultiplier={MAX_TITLE_SCALE}
          text={title}
          tx={titleTx}
          style={[styles.text, textStyle]}
          testID={`emptyStateV2_title_text_${titleTx}`}
        />
        <OptionalText
          version={2}
          text={subtitle}
          tx={subtitleTx}
          style={muted}
          testID={`emptyStateV2_subtitle_text_${subtitleTx}`}
        />
        <OptionalText
          version={2}
          text={hint}
          tx={hintTx}
          style={muted}
          testID={`emptyStateV2_hint_text_${hint}`}
        />
      </View>
      <View style={styles.bottom}>
        <StateButton
          name="action"
          onPress={state.action}
          preset={state.actionPreset}
          tx={state.actionTx}
          version={2}
        />
        <StateButton
          name="subAction"
          onPress={state.subAction}
          preset={state.subActionPreset}
          tx={state.subActionTx}
          version={state.subActionVersion ?? 2}
        />
      </View>
      {state.tabIndicator && <TabIndicator {...state.tabIndicator} />}
    </View>
  );
}
