import { NavigationContainer } from "@react-navigation/native";
import { View } from "react-native";
import {
  Avatar,
  Badge,
  Browser,
  Carousel,
  EmptyState,
  ImageTextActionPage,
  SlidingTitleHeader,
  SubControl,
  TabBar,
  Tag,
  Text,
} from "@/components";
import { Case, Cases } from "./frame";

const ignore = () => undefined;

function Marks() {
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
      <Case name="tags" row>
        <Tag deviceType="CAMERA" status="LIVE" />
        <Tag deviceType="CAMERA" status="REC" />
        <Tag deviceType="all" />
        <Tag text="Primary" backgroundColor="#c4d8d0" textColor="#000000" />
      </Case>
    </Cases>
  );
}

const controls = [
  { title: "Colours", params: { icon: "devicesControlsColors" } },
  { title: "Temperature", params: { icon: "devicesControlsTemperature", isActive: true } },
  { title: "Save the scene", params: { icon: "add", disabled: true } },
  { title: "Night light", params: { isToggle: true, toggleState: { title: "On" } } },
] as const;

const Tab = () => <Text text="The focused tab" />;
const tabs = (["Light", "Scenes", "Timer"] as const).map((title) => ({
  routeName: title,
  title,
  params: { icon: "devicesTabBarTimer" as const },
  component: Tab,
}));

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
      <TabBar items={tabs} />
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
  "browser screen": () => <Browser close={ignore} url="http://shop.localhost/" />,
  "sliding title screen": () => (
    <SlidingTitleHeader headerText="Kitchen" leftButtons={[{ iconName: "back" }]}>
      <Text text={"One line after the other. ".repeat(200)} />
    </SlidingTitleHeader>
  ),
  "action page screen": () => (
    <ImageTextActionPage
      pageName="gallery"
      titleTx="unsavedChangesAlert.title"
      messageTx="unsavedChangesAlert.desc"
      primaryAction={ignore}
      primaryBtnTx="common.next"
      secondaryBtnTx="common.cancel"
      hasFooterTopShadow
    />
  ),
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
