/*
 * Opens the control page for the id in the route, as a device if the store knows one and otherwise
 * as a group. DevicePage and GroupPage look up the configuration for the type and hand its result
 * to BaseDeepTile, with the matching status sheet beside it. A type without a configuration is
 * replaced by the landing page, and an id that matches nothing leads home while the user is signed
 * in. Everything is drawn within DeepTileProvider.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useMemo } from "react";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device, Group } from "@/devices";
import { DeepTileProvider, getDeepTileActionTranslator } from "@/devices/control";
import { BaseDeepTile } from "./BaseDeepTile";
import { createDeepTileConfiguration, createGroupDeepTileConfiguration } from "./configurations";
import { GroupStatusSheet } from "./GroupStatusSheet";
import { useDeviceStatusSheet } from "./useDeviceStatusSheet";

/** Draws nothing itself: the sheets are the app's. */
const DeviceStatus = observer(function DeviceStatus(props: { device: Device; hasVisitor: boolean }) {
  // Runs in a component of its own, so a render caused by this hook doesn't redraw the whole page
  // next to it.
  useDeviceStatusSheet(props.device, props.hasVisitor);
  return null;
});

const DevicePage = observer(function DevicePage({
  device,
  deepTileType,
  hasVisitor,
}: {
  device: Device;
  deepTileType: string;
  hasVisitor: boolean;
}) {
  const navigation = useAppNavigation();
  const configuration = createDeepTileConfiguration(deepTileType);
  // The effect below depends on this boolean and not on configuration, which is a new function on
  // each render and would make the effect run every time.
  const hasPage = configuration !== undefined;
  useAndroidDisableBackButton(navigation.goBack);
  // Replacing takes this page off the stack, so going back from the landing page doesn't return
  // here and get redirected again. Until the effect has run, the component draws nothing.
  useEffect(() => {
    if (!hasPage) navigation.replace("deviceLanding", { vornixDeviceId: device.id });
  }, [hasPage, device, navigation]);
  if (!configuration) return null;
  return (
    <>
      <BaseDeepTile config={configuration({ device, deepTileType })} />
      <DeviceStatus device={device} hasVisitor={hasVisitor} />
    </>
  );
});

const GroupPage = observer(function GroupPage({
  group,
  deepTileType,
}: {
  group: Group;
  deepTileType: string;
}) {
  const navigation = useAppNavigation();
  const { groupsStore } = useStores();
  // The header's power button and the status sheet share this one translator, so both judge the
  // members by the same state.
  const translator = useMemo(() => getDeepTileActionTranslator(deepTileType, group), [deepTileType, group]);
  const configuration = createGroupDeepTileConfiguration(deepTileType);
  const hasPage = configuration !== undefined;
  useEffect(() => {
    if (!hasPage) navigation.replace("groupLanding", { groupId: group.id });
  }, [hasPage, group, navigation]);
  if (!configuration) return null;
  // Read while rendering, so the observer draws the page again when the countdown setting changes.
  const { displayTimer } = groupsStore;
  return (
    <>
      <BaseDeepTile config={configuration({ group, deepTileType, translator, displayTimer })} />
      <GroupStatusSheet group={group} translator={translator} />
    </>
  );
});

/** All that a device or a group can do. */
export const DeepTileScreen = observer(function DeepTileScreen() {
  const navigation = useAppNavigation();
  const { id, deepTileType, screen } = useRouteParams("deepTile");
  const { authenticationStore, devicesStore, groupsStore } = useStores();
  const device = devicesStore.getDevice(id);
  // The group is only looked up when no device has the id, so at most one of the two pages is
  // drawn.
  const group = device ? undefined : groupsStore.getGroup(id);
  // The type asked for in the route wins over the device's or group's own type. This lets a caller
  // open a device as another kind of page.
  const type = deepTileType ?? device?.deviceType ?? group?.type ?? "";

  // Logs once on opening and again if the id or the resolved type changes, but not on other
  // renders.
  useEffect(() => {
    Analytics.logTimedEvent(AnalyticsEvent.OPEN_DEEP_TILE_TAP, {
      deviceType: type,
      deviceOrGroupId: id,
    });
  }, [id, type]);

  // It can leave the household while its page is open; after a sign-out the whole stack is replaced anyway.
  const isGone = !device && !group && authenticationStore.authenticated;
  // Navigation is a side effect and has to wait until rendering is over, hence the effect.
  useEffect(() => {
    if (isGone) navigation.navigate("home");
  }, [isGone, navigation]);

  return (
    <DeepTileProvider>
      {device && <DevicePage device={device} deepTileType={type} hasVisitor={screen === "doorbell"} />}
      {group && <GroupPage group={group} deepTileType={type} />}
    </DeepTileProvider>
  );
});
