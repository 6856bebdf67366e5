/*
 * Collects pages for the smaller components and for whole screens such as empty states, sheets,
 * the video player and the browser. Most entries are inline functions that render one component
 * with fixed props and `ignore` as the handler, so nothing happens on the page after a press. The
 * sample controls and the tab builder at the top feed several entries. Props ending in `Tx` get
 * translation keys, while `title` or `subtitle` get the text itself.
 */
import { View } from "react-native";
import {
  Avatar,
  Badge,
  Browser,
  Carousel,
  EmptyState,
  HalfSheet,
  ImageTextActionPage,
  MultiUserOverlay,
  SlidingTitleHeader,
  SubControl,
  TabBar,
  Tag,
  Text,
  TextIcon,
  VideoPlayer,
} from "@/components";
import { getPresets, type TextIconName } from "@/components/list/TextIcon";
import { NavigationContainer } from "@/platform/navigationContainer";
import { Case, Cases, ignore } from "./frame";

function Marks() {
  // The text icons are taken from the keys of `getPresets()`, so a new preset appears here without
  // an edit. `Object.keys` is typed as `string[]`, hence the cast. The badge sizes are a
  // hand-written list and have to be extended by hand.
  return (
    <Cases>
      <Case name="avatars" row>
        <Avatar name="Ana Silva" />
        <Avatar name="Ana Silva" customSize={80} />
        <Avatar name="Ana Silva" size="large" />
      </Case>
      <Case name="badges" row>
        {(["tiny", "small", "medium", "large", "extra_large"] as const).map((size) => (
          <Badge key={size} size={size} />
        ))}
        <Badge variant="number" content={3} />
        <Badge variant="illustration" />
      </Case>
      <Case name="text icons" row>
        {(Object.keys(getPresets()) as TextIconName[]).map((name) => (
          <TextIcon key={name} name={name} />
        ))}
      </Case>
      <Case name="tags" row>
        <Tag deviceType="CAMERA" status="LIVE" />
        <Tag deviceType="CAMERA" status="REC" />
        <Tag deviceType="all" />
        <Tag text="Primary" backgroundColor="#c4d8d0" textColor="#000000" />
      </Case>
    </Cases>
  );
}

/**
 * `as const` keeps the icon names as literal types and makes the array read-only. The entries
 * cover a plain, an active, a disabled and a toggle control; the last has no icon, and its state's
 * title is `On`. Order matters: the page's third example takes `slice(0, 1)`, which is `Colours`
 * alone.
 */
const controls = [
  { title: "Colours", params: { icon: "devicesControlsColors" } },
  { title: "Temperature", params: { icon: "devicesControlsTemperature", isActive: true } },
  { title: "Save the scene", params: { icon: "add", disabled: true } },
  { title: "Night light", params: { isToggle: true, toggleState: { title: "On" } } },
] as const;

/**
 * One component serves all tabs, so its text shows that a tab's content is drawn but not which tab
 * it belongs to.
 */
const Tab = () => <Text text="The focused tab" />;
/**
 * A title is also the tab's `routeName`, so titles within one bar have to differ. `["Home",
 * "Activity", "Devices"]` with `true` gives three tabs, each with `isTopLevel: true` and the same
 * timer icon.
 */
const tabsOf = (titles: readonly string[], isTopLevel: boolean) =>
  titles.map((title) => ({
    routeName: title,
    title,
    params: { icon: "devicesTabBarTimer" as const, isTopLevel },
    component: Tab,
  }));

/**
 * Both tab bars are wrapped in their own `NavigationContainer`, as the gallery's root provides
 * none. The video page needs no recording: its data URL has nothing after the comma, and the
 * player is paused, so it is the controls and title that are on show.
 */
export const marks = {
  marks: Marks,
  "sub-control": () => (
    <Cases>
      <SubControl items={controls} />
      <SubControl items={controls} isDualLensCamera />
      <SubControl items={controls.slice(0, 1)} displayLabel={false} />
    </Cases>
  ),
  "tab bar screen": () => (
    <NavigationContainer>
      <TabBar items={tabsOf(["Light", "Siren", "Scenes", "Automations", "Timer"], false)} />
    </NavigationContainer>
  ),
  "tab bar, top level, screen": () => (
    <NavigationContainer>
      <TabBar items={tabsOf(["Home", "Activity", "Devices"], true)} />
    </NavigationContainer>
  ),
  "empty screen": () => (
    <EmptyState
      state={{
        title: "No devices yet",
        subtitle: "Add a lamp, a plug or a camera.",
        hint: "It takes a minute.",
        action: ignore,
        actionTx: "common.next",
        subAction: ignore,
        subActionTx: "common.cancel",
        callToActionButtonTx: "common.done",
      }}
      displayButtonAsLink
    />
  ),
  "empty screen 2": () => (
    <EmptyState
      version={2}
      state={{
        title: "No devices yet",
        subtitle: "Add a lamp, a plug or a camera.",
        action: ignore,
        actionPreset: "primary",
        actionTx: "common.next",
        subAction: ignore,
        subActionTx: "common.cancel",
      }}
    />
  ),
  "empty screen, pictures": () => (
    <EmptyState
      state={{
        assetSource: "devices_empty_state",
        title: "No devices yet",
        subtitle: "Add a lamp, a plug or a camera.",
        callToActionButtonTx: "common.next",
        tabIndicator: { indicatedTab: 5, assetSrc: "lottie/lottie-bouncing-arrow" },
      }}
    />
  ),
  "empty screen, illustration": () => (
    <EmptyState
      state={{ illustration: "lighting", title: "No lamps yet", action: ignore, actionTx: "common.next" }}
    />
  ),
  "half sheet screen": () => (
    <HalfSheet>
      <Text text="Its content" />
    </HalfSheet>
  ),
  "multi-user overlay": () => (
    <MultiUserOverlay
      visible
      assetSourceName="notifications"
      titleTx="unsavedChangesAlert.title"
      messageTx="unsavedChangesAlert.desc"
      primaryBtnTx="common.next"
      secondaryBtnTx="common.cancel"
    />
  ),
  "video screen": () => (
    <VideoPlayer enableCenterControls paused source={{ uri: "data:video/mp4," }} title="Front door, 10:04" />
  ),
  "browser screen": () => <Browser close={ignore} url="http://shop.localhost/" />,
  "sliding title screen": () => (
    <SlidingTitleHeader headerText="Kitchen" leftButtons={[{ iconName: "back" }]}>
      <Text text={"One line after the other. ".repeat(200)} />
    </SlidingTitleHeader>
  ),
  "action page screen": () => (
    <ImageTextActionPage
      pageName="gallery"
      assetSourceName="device_found"
      iconSource="instruct_badge_success"
      titleTx="unsavedChangesAlert.title"
      messageTx="unsavedChangesAlert.desc"
      primaryAction={ignore}
      primaryBtnTx="common.next"
      secondaryBtnTx="common.cancel"
      hasFooterTopShadow
    />
  ),
  // `currentPage` is fixed at 1 and `ignore` drops the reported change, so this page never asks
  // for another one. The carousel among the gesture pages stores the number instead.
  carousel: () => (
    <Cases>
      <Carousel
        currentPage={1}
        items={["One", "Two", "Three"].map((text) => (
          <View key={text} style={{ height: 100 }}>
            <Text text={text} />
          </View>
        ))}
        onChangePage={ignore}
      />
    </Cases>
  ),
};
