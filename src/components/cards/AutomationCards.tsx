/*
 * Draws the cards that present an automation: its name, a single trigger with its action, lists of
 * both, a template and an empty state. Each card puts its content into `AutomationCardContainer`,
 * which gives the common surface and width, and takes its test identifiers from `idsOf`. The
 * simple and the complex card leave their rows to `WhenItem` and `ActionItem`, which show a
 * placeholder when they get no values, so a missing entry still takes up a row. Nothing is stored
 * here: changes go out through the callbacks in the props.
 */
import { type ComponentType, Fragment, type ReactNode } from "react";
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { Text } from "../text/Text";
import {
  ActionItem,
  type ActionItemProps,
  AndSeparator,
  WhenItem,
  type WhenItemProps,
} from "./AutomationRows";
import { CardLink } from "./CardLink";
import { cardSurface } from "./surface";

interface CardProps {
  title?: ReactNode;
  testID?: string;
}

export interface AutomationNameProps extends CardProps {
  name?: string;
  onRename?: (event: GestureResponderEvent) => void;
}

/**
 * Either half may be missing: its row then shows as a place still to be filled.
 */
export interface AutomationSimpleProps extends CardProps {
  automation?: { when?: WhenItemProps; action?: ActionItemProps };
}

/**
 * Absent and null differ. An absent list becomes three places to fill, while null shows no rows at
 * all. A null inside a list is one such place.
 */
export interface AutomationComplexProps extends CardProps {
  whenTriggers?: readonly (WhenItemProps | null)[] | null;
  actionTriggers?: readonly (ActionItemProps | null)[] | null;
}

export interface AutomationTemplateProps {
  trigger?: ReactNode;
  action?: string;
  devicesLabel?: string;
  steps?: readonly { iconName?: IconName; color?: string }[];
  testID?: string;
}

export interface AutomationEmptyProps extends CardProps {
  description?: string;
  label?: string;
}

const styles = StyleSheet.create({
  frame: { width: "100%", alignItems: "center", justifyContent: "flex-start" },
  start: { alignItems: "flex-start" },
  row: { width: "100%", flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  steps: { width: "100%", flexDirection: "row", flexWrap: "wrap" },
  name: { flexShrink: 1 },
  capitals: { textTransform: "uppercase" },
  pill: { alignSelf: "flex-start", maxWidth: "100%" },
});

/**
 * Two lists default to it. An empty object has no values to show but still counts as an entry, so
 * three of them are joined by two separators.
 */
const EMPTY_ENTRIES = [{}, {}, {}];

/**
 * Called in two steps so that a card fixes its prefix once. `idsOf("x", "automation")("header")`
 * gives "x_header", and without a `testID` it gives "card_automation_header". `||` makes an empty
 * `testID` count as absent.
 */
const idsOf = (testID: string | undefined, kind: string) => (part: string) =>
  `${testID || `card_${kind}`}_${part}`;

interface ContainerProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * `style` comes last, which lets `AutomationEmpty` replace border and background. The cards here
 * don't hand on their `testID`, so their frames share "card_automation_main_container".
 */
export function AutomationCardContainer({ children, style, testID }: ContainerProps) {
  return (
    <View
      style={[cardSurface(useTheme()), styles.frame, style]}
      testID={idsOf(testID, "automation")("main_container")}
    >
      {children}
    </View>
  );
}

/**
 * The name may shrink and the link has no such style here, so a long name gives way before the
 * link does.
 */
export function AutomationName({ title, name, onRename, testID }: AutomationNameProps) {
  const { cm, spacing } = useTheme();
  const idOf = idsOf(testID, "automationName");
  return (
    <AutomationCardContainer style={styles.start}>
      <Text version={2} preset="headSection" testID={idOf("header")}>
        {title}
      </Text>
      <View style={[styles.row, { marginTop: spacing.sizes[4] + 2 }]} testID={idOf("content_container")}>
        <Text
          version={2}
          text={name}
          style={[styles.name, { color: cm.onsurfacevariant }]}
          testID={idOf("label")}
        />
        <CardLink tx="cards.rename" onPress={onRename} testID={idOf("rename_button")} />
      </View>
    </AutomationCardContainer>
  );
}

/**
 * Divides triggers from actions. `start` follows `row` in the list to override its centred
 * alignment.
 */
function WhenLabel({ testID }: { testID: string }) {
  const { cm } = useTheme();
  return (
    <View style={[styles.row, styles.start]} testID={testID}>
      <Text
        version={2}
        preset="sectionTitle"
        tx="cards.when"
        style={[styles.capitals, { color: cm.onsurfacevariant }]}
      />
    </View>
  );
}

/**
 * Spreading undefined adds no props, so a card without an `automation` still shows both rows as
 * placeholders. The rows' test identifiers come from the entries, not from the card.
 */
export function AutomationSimple({ title, automation, testID }: AutomationSimpleProps) {
  const idOf = idsOf(testID, "automationSimple");
  return (
    <AutomationCardContainer style={styles.start}>
      <Text version={2} preset="headSection" testID={idOf("header")}>
        {title}
      </Text>
      <WhenItem {...automation?.when} />
      <WhenLabel testID={idOf("separator_container")} />
      <ActionItem {...automation?.action} />
    </AutomationCardContainer>
  );
}

/**
 * `Item` has to accept a `Partial` because a null entry is drawn with no props at all.
 */
interface EntriesProps<Entry extends object> {
  entries: readonly (Entry | null)[] | null;
  Item: ComponentType<Partial<Entry>>;
  options?: readonly unknown[];
}

/**
 * A separator depends on the entry before it, not on the one it precedes. For [a, null, b] there
 * is one before the empty place, as a is set, and none before b. A null list draws nothing.
 */
function Entries<Entry extends object>({ entries, Item, options }: EntriesProps<Entry>) {
  return entries?.map((entry, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: an entry has no name but its place.
    <Fragment key={index}>
      {index > 0 && entries[index - 1] && <AndSeparator options={options} />}
      <Item {...entry} />
    </Fragment>
  ));
}

export function AutomationComplex(props: AutomationComplexProps) {
  const { title, whenTriggers = EMPTY_ENTRIES, actionTriggers = EMPTY_ENTRIES, testID } = props;
  const idOf = idsOf(testID, "automationComplex");
  // The empty `options` for the actions is deliberate input: `AndSeparator` asks only whether a
  // list is there, so the action separators get a chevron and the trigger ones don't. The label
  // between the lists goes only when `whenTriggers` is null; an empty list keeps it.
  return (
    <AutomationCardContainer style={styles.start}>
      <Text version={2} preset="headSection" testID={idOf("header")}>
        {title}
      </Text>
      <Entries entries={whenTriggers} Item={WhenItem} />
      {whenTriggers && <WhenLabel testID={idOf("separator_container")} />}
      <Entries entries={actionTriggers} Item={ActionItem} options={[]} />
    </AutomationCardContainer>
  );
}

/**
 * The default for `steps` covers an absent list but not null. `devicesLabel` is compared with
 * undefined, so an empty text still keeps its line and margin.
 */
export function AutomationTemplate(props: AutomationTemplateProps) {
  const { trigger, action, devicesLabel, steps = [], testID } = props;
  const { cm, iconSizes, spacing } = useTheme();
  const idOf = idsOf(testID, "automationTemplate");
  return (
    <AutomationCardContainer style={styles.start}>
      <Text version={2} preset="button" testID={idOf("action_button")}>
        {trigger}
      </Text>
      <Text version={2} text={action} testID={idOf("action_text")} />
      {devicesLabel !== undefined && (
        <Text
          version={2}
          text={devicesLabel}
          style={{ color: cm.onsurfacevariant, marginTop: spacing.sizes[2] }}
          testID={idOf("devices_label")}
        />
      )}
      <View style={[styles.steps, { marginTop: spacing.sizes[4] }]} testID={idOf("steps_container")}>
        {steps.map(({ iconName = "chevronRight", color = cm.onsurface }, index) => (
          <Icon
            // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place.
            key={index}
            name={iconName}
            size={iconSizes.sizes[2]}
            color={color}
            testID={idOf("icon")}
          />
        ))}
      </View>
    </AutomationCardContainer>
  );
}

/**
 * The label only looks like a button: it is a plain view and takes no press. `pill` keeps it as
 * wide as its text, up to the width of the card.
 */
export function AutomationEmpty({ title, description, label, testID }: AutomationEmptyProps) {
  const { cm, iconSizes, spacing, v2 } = useTheme();
  const idOf = idsOf(testID, "automationEmpty");
  // Handed to the container as its last style, so it wins over the common card surface.
  const look = { borderWidth: 1, borderColor: cm.outline, backgroundColor: cm.surfacecontainer };
  return (
    <AutomationCardContainer style={[styles.start, look]}>
      <Text version={2} preset="headline3" testID={idOf("header")}>
        {title}
      </Text>
      <Text
        version={2}
        text={description}
        style={{
          color: cm.onsurfacevariant,
          fontSize: v2.typography.sizes.h5,
          marginTop: spacing.sizes[4],
        }}
        testID={idOf("description")}
      />
      <View
        style={[
          styles.pill,
          {
            marginTop: spacing.sizes[6],
            paddingHorizontal: spacing.sizes[6],
            paddingVertical: 10,
            borderRadius: iconSizes.sizes[6],
            backgroundColor: cm.onsurfacevariant,
          },
        ]}
        testID={idOf("label_container")}
      >
        <Text
          version={2}
          preset="button"
          text={label}
          style={{ color: cm.primary.onsurface }}
          testID={idOf("label")}
        />
      </View>
    </AutomationCardContainer>
  );
}
