/*
 * Shows the list row component in its versions and variants, first as still pages of captioned
 * cases, then as two pages that scroll. The still pages use fixed data and `ignore` as their
 * handler, so pressing a row changes nothing on the page. The swipe page is the one that keeps
 * state: its rows write what happened to a log above them. It and the long list share one array of
 * generated names, which serve as titles and as keys.
 */
import { useRef, useState } from "react";
import { FlatList, type ScrollView as PlatformScrollView } from "react-native";
import { ListItem, ListItemLetterBullet, Switch, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { ScrollView } from "@/platform/scroll";
import { Case, Cases, ignore } from "./frame";

/**
 * The picture is part of the code, so drawing it needs no network. In the URL, `#` has to be
 * written as `%23`, since a bare one would start the fragment and cut the image off. Its view box
 * is 90 by 60, a ratio of 3 to 2, which the 60 by 40 style in the first page keeps.
 */
const PICTURE =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 90 60'%3E%3Crect width='90' height='60' fill='%2384b6a7'/%3E%3Ccircle cx='45' cy='30' r='20' fill='%23fff'/%3E%3C/svg%3E";
/**
 * With 56 characters it is meant for places where a row has to wrap or shorten its text.
 * Shortening it would make those examples show nothing special.
 */
const LONG = "The lamp beside the window in the living room downstairs";

function PlainRows() {
  // These rows leave `version` out. The second one has the longest text: its subtitle joins the
  // long sentence twice, 56 + 2 + 56 + 1 = 115 characters. The switch gets a constant `value` and
  // a handler that does nothing, so this page never passes it another value.
  return (
    <Cases>
      <Case name="version 1">
        <ListItem title="Location" subtitle="12 Harbour Road, Lisbon" onPress={ignore} />
        <ListItem title={LONG} subtitle={`${LONG}. ${LONG}.`} onPress={ignore} />
        <ListItem title="Without a subtitle" rightContent={<Text text="On" />} onPress={ignore} />
        <ListItem title="Notifications" rightContent={<Switch value onToggle={ignore} />} />
        <ListItem title="Disabled" disabled onPress={ignore} />
        <ListItem title="With a picture" leftImg={PICTURE} leftImgStyle={{ width: 60, height: 40 }} />
        <ListItem title="Without a line" separators={false} />
      </Case>
    </Cases>
  );
}

/**
 * `as const` keeps `type` and `iconName` as literal types. Without it they would widen to `string`
 * and no longer fit a `rightItem` that is told apart by its `type`. Many rows share this one
 * object, so its properties are also read-only to the type checker.
 */
const chevron = { type: "icon", iconName: "chevronRight", onPress: ignore } as const;

function DefaultRows() {
  // Needed only for the two contextual icons, whose backgrounds come from the theme rather than
  // from fixed colours.
  const { cm } = useTheme();
  // The first case leaves `variant` out, so it shows what version 2 draws by default. Its right
  // items name their `type`: icon, checkbox or text button. The `selectable` row in edit mode
  // passes only a `value`, without a `type`, so the shape of `rightItem` depends on the variant.
  // Copying a right item from one case to the other may therefore not compile.
  return (
    <Cases>
      <Case name="default">
        <ListItem version={2} title="Only a title" onPress={ignore} rightItem={chevron} />
        <ListItem
          version={2}
          title="Porch light"
          subtitle="Turns on at sunset"
          labels={["Mon", "Wed", "Fri"]}
          leftIconName="edit"
          onPress={ignore}
          rightItem={chevron}
        />
        <ListItem version={2} title={LONG} labels={[LONG]} selected leftIconName="edit" onPress={ignore} />
        <ListItem
          version={2}
          title="With marks"
          contextualIcons={[
            { iconName: "checkmark", backgroundColor: cm.inversesurface },
            { iconName: "add", backgroundColor: cm.primary.surface },
          ]}
        />
        <ListItem
          version={2}
          title="To tick"
          rightItem={{ type: "checkbox", value: true, onToggle: ignore }}
        />
        <ListItem
          version={2}
          title="Plan"
          rightItem={{ type: "textButton", label: "Change", onPress: ignore }}
        />
        <ListItem version={2} title="Camera" subtitle="Online" leftImg={PICTURE} onPress={ignore} />
        <ListItem version={2} title="Disabled" disabled onPress={ignore} rightItem={chevron} />
      </Case>
      <Case name="selectable">
        <ListItem version={2} variant="selectable" title="At rest" onPress={ignore} />
        <ListItem
          version={2}
          variant="selectable"
          title="Being edited"
          editMode
          rightItem={{ value: true }}
        />
      </Case>
    </Cases>
  );
}

function ButtonRows() {
  // Of the `button_deep` rows only the first has an `onPress` of its own; the others can be
  // pressed at most through their right item. Among the `button_general` rows, `selected` appears
  // as true, as false and left out, so that the three can be compared. The picker's value 2
  // matches the item labelled `Medium`; a value that isn't among the items would leave it without
  // a matching label.
  return (
    <Cases>
      <Case name="button_deep">
        <ListItem
          version={2}
          variant="button_deep"
          title="Home"
          subtitle="12 Harbour Road, Lisbon"
          leftIconName="homePrioritized"
          onPress={ignore}
          rightItem={chevron}
        />
        <ListItem version={2} variant="button_deep" title="Channel 2" leftImg={PICTURE} rightItem={chevron} />
        <ListItem version={2} variant="button_deep" title="Address" subtitle={LONG} rightItem={chevron} />
        <ListItem
          version={2}
          variant="button_deep"
          title="Kitchen lamp"
          labels={["On", "80 %"]}
          rightItem={{ type: "textButtonHighlighted", label: "Edit", onPress: ignore }}
        />
      </Case>
      <Case name="button_general">
        <ListItem
          version={2}
          variant="button_general"
          title="Night light"
          subtitle="Keeps a faint light on from dusk till dawn"
          leftIconName="edit"
          rightItem={{ type: "switch", value: true, onToggle: ignore }}
        />
        <ListItem version={2} variant="button_general" title="Chosen" selected onPress={ignore} />
        <ListItem version={2} variant="button_general" title="Not chosen" selected={false} onPress={ignore} />
        <ListItem version={2} variant="button_general" title={LONG} rightItem={{ type: "checkbox" }} />
        <ListItem
          version={2}
          variant="button_general"
          title="Sensitivity"
          rightItem={{
            type: "picker",
            pickerItems: [
              { label: "Low", value: 1 },
              { label: "Medium", value: 2 },
              { label: "High", value: 3 },
            ],
            pickerValue: 2,
          }}
        />
        <ListItem
          version={2}
          variant="button_general"
          title="Name"
          rightItem={{ type: "textButton", label: "Change", onPress: ignore }}
        />
      </Case>
    </Cases>
  );
}

function OtherRows() {
  // Each variant here takes its own props: `day_picker` has days and no title, `avatar` has
  // `fullName` in the title's place, and `bullet` adds a letter and a link below. The last colour
  // bar gets no `colors` at all, to show the row without them. The first expandable row starts
  // without `isExpanded` and has no children; the second starts open and holds a row without a
  // `version`, so it shows nesting as well.
  return (
    <Cases>
      <Case name="day_picker">
        <ListItem version={2} variant="day_picker" selectedDays={[1, 3, 5]} />
      </Case>
      <Case name="color_bar">
        <ListItem
          version={2}
          variant="color_bar"
          title="Sunset"
          labels={["Warm", "Breathe"]}
          colors={["#ff6a00", "#ffb000", "#7a2cff"]}
          colorBarVariant="gradient"
          leftIconName="edit"
          selected
          onPress={ignore}
          rightItem={{ type: "icon", iconName: "edit", onPress: ignore }}
        />
        <ListItem
          version={2}
          variant="color_bar"
          title="Blocks"
          colors={["#ff6a00", "#ffb000", "", "#7a2cff"]}
        />
        <ListItem
          version={2}
          variant="color_bar"
          title="Disabled, without colours"
          disabled
          onPress={ignore}
        />
      </Case>
      <Case name="progress_bar">
        <ListItem
          version={2}
          variant="progress_bar"
          title="Outlet 2"
          labels={["Off in 12 min", "Timer"]}
          progress={{ progressValue: 40 }}
          leftIconName="edit"
          rightItem={{ type: "icon", iconName: "cancel", onPress: ignore }}
        />
      </Case>
      <Case name="avatar">
        <ListItem
          version={2}
          variant="avatar"
          fullName="Ana Silva"
          subtitle="ana@example.com"
          onPress={ignore}
        />
      </Case>
      <Case name="slider">
        <ListItem version={2} variant="slider" title="Volume" initialValue={30} />
      </Case>
      <Case name="expandable">
        <ListItem version={2} variant="expandable" title="See all included features" subtitle="12 features" />
        <ListItem version={2} variant="expandable" title="Open" text={`${LONG}.`} isExpanded>
          <ListItem title="One of the children" separators={false} />
        </ListItem>
      </Case>
      <Case name="headers">
        <ListItem version={2} variant="super_header" title="Automations" rightItem={{ onPress: ignore }} />
        <ListItem
          version={2}
          variant="standard_header"
          title="Active automations"
          rightItem={{ onPress: ignore }}
        />
      </Case>
      <Case name="bullets">
        <ListItem
          version={2}
          variant="bullet"
          bulletLetter="1"
          title="Plug in the camera near your router"
          subtitle="Wait until its light blinks blue, then go on. It takes about half a minute."
          footerCta={{ text: "Open the settings", onPress: ignore }}
        />
        <ListItemLetterBullet letter="B" />
      </Case>
    </Cases>
  );
}

/**
 * Index 0 becomes `Row 1` and index 999 `Row 1000`. The names must stay unique, because both
 * scrolling pages use them as React keys and the swipe page also as test ids.
 */
const names = Array.from({ length: 1000 }, (_, index) => `Row ${index + 1}`);

/** Rows that can be dragged aside. What they did shows above them. */
function SwipeRows() {
  const { cm } = useTheme();
  // The type comes from React Native, while the component rendered below comes from the app's
  // platform folder. The scroll view and its rows share this ref, which gives each row access to
  // the view that scrolls it.
  const scrollRef = useRef<PlatformScrollView>(null);
  const [log, setLog] = useState<string[]>([]);
  // Appends to the latest list, so entries from several rows in quick succession are all kept.
  // Opening row 2 and then swiping it to its right action would read `opened Row 2, deleted Row
  // 2`.
  const add = (text: string) => setLog((known) => [...known, text]);
  // The log stands outside the scroll view, so it stays in sight however far the rows have moved.
  // Only the first 20 names are used, since `map` mounts every row at once. A row reported as
  // deleted stays in the list: the handlers write to the log and leave the data alone.
  return (
    <>
      <Text text={log.join(", ") || "Nothing yet"} testID="log" />
      <ScrollView ref={scrollRef} style={{ flex: 1, backgroundColor: cm.surface }} testID="scroller">
        {names.slice(0, 20).map((name) => (
          <ListItem
            key={name}
            version={2}
            title={name}
            testID={name}
            onPress={() => add(`opened ${name}`)}
            scrollRef={scrollRef}
            swipeableActionLeft={{ onSwipeableOpen: () => add(`shared ${name}`) }}
            swipeableActionRight={{ onSwipeableOpen: () => add(`deleted ${name}`) }}
          />
        ))}
      </ScrollView>
    </>
  );
}

function LongList() {
  const { cm } = useTheme();
  // `FlatList` mounts the rows near the visible part and adds others while scrolling, which is
  // what makes 1000 rows workable here. `flex: 1` bounds its height to the space it is given;
  // without a bound it could grow with its content and lose that advantage. The test id is the
  // same as on the swipe page, so one script can scroll either.
  return (
    <FlatList
      data={names}
      keyExtractor={(name) => name}
      renderItem={({ item }) => (
        <ListItem
          version={2}
          title={item}
          subtitle="Turns on at sunset"
          leftIconName="edit"
          onPress={ignore}
          rightItem={chevron}
        />
      )}
      style={{ flex: 1, backgroundColor: cm.surface }}
      testID="scroller"
    />
  );
}

/**
 * Maps page names to components. A changed key changes the name under which the page is found, so
 * whatever opens it by name has to follow.
 */
export const lists = {
  "list rows": PlainRows,
  "list rows 2": DefaultRows,
  "list button rows": ButtonRows,
  "list other rows": OtherRows,
  "list swipe screen": SwipeRows,
  "list long screen": LongList,
};
