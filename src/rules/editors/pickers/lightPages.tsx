/*
 * Connects two shared light pages to routes of the automation editor. The current choice and the
 * callbacks arrive as route parameters and are passed through untouched, so the result goes
 * straight back to the page that navigated here and no store is written.
 */
import { observer } from "mobx-react-lite";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { LightColorPage, LightScenePage } from "@/deep-tiles/light-style";

/** The colour or the white that an automation gives a light. */
export const AutomationLightColor = observer(function AutomationLightColor() {
  // A temperature among the parameters opens the page on whites; without one it opens on colours.
  const { vornixDeviceId, ...choice } = useRouteParams("automationLightColor");
  const device = useStores().devicesStore.getDevice(vornixDeviceId);
  // Each setting decides on one kind that the page supports. A device that is not found supports
  // neither.
  const settings = device?.fullModel?.rules_metadata.rules_settings;
  return (
    <LightColorPage
      {...choice}
      device={device}
      supports={{
        colors: settings?.["light.color"] !== undefined,
        temperature: settings?.["light.colorTemp"] !== undefined,
      }}
      testID="automationLightColor"
      variant={choice.temperature ? "temperature" : "color"}
    />
  );
});

/** The scene that an automation has a light show. */
export const AutomationLightSceneSelect = observer(function AutomationLightSceneSelect() {
  const { vornixDeviceId, ...choice } = useRouteParams("automationLightScene");
  const device = useStores().devicesStore.getDeviceById(vornixDeviceId);
  return <LightScenePage {...choice} device={device} testID="automationLightSceneSelect" />;
});
