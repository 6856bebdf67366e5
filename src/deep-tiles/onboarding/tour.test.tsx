/*
 * Runs whole tours through the real provider, hints, nudge and sheet inside a small navigator,
 * with fake timers. A test opens the page, begins a tour with a set of controls, then swaps their
 * params as if the user had made gestures, and reads the tour record that the last render left in
 * module variables. Analytics is the only thing mocked, so tours really are stored, and the
 * cleanup after each test has to remove them.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { useState } from "react";
import { BackHandler, Dimensions } from "react-native";
import { LocalStorage } from "@/common/localStorage";
import { NotificationStack } from "@/components";
import {
  OnboardingAction,
  type OnboardingInfo,
  OnboardingInfoDefault,
  OnboardingStatus,
  type TourParams,
  useTour,
} from "@/components/tour";
import { Analytics } from "@/core/analytics";
import { calcPosition } from "./gestures";
import { CoreControlHint } from "./Hints";
import { Nudge } from "./Nudge";
import { OnboardingOverlay } from "./OnboardingOverlay";
import { OnboardingProvider } from "./OnboardingProvider";
import { TourPage } from "./TourPage";

/**
 * One control on the page; isOn counts as true when it is left out.
 */
interface Control {
  isOn?: boolean;
  params: TourParams;
}

const Stack = createNativeStackNavigator<{ page: undefined; next: undefined }>();
const logEvent = jest.spyOn(Analytics, "logEvent").mockImplementation();
/**
 * Empties the list as it reads it, so each call returns only the events since the one before.
 */
const counted = () => logEvent.mock.calls.splice(0).map(([event]) => event);

let tour: OnboardingInfo;
let changeTour: ReturnType<typeof useTour>["changeTour"];
/**
 * Read inside TourPage, where a running tour may lock controls.
 */
let isLocking: boolean;
/**
 * Read outside TourPage, where the same tour must lock nothing.
 */
let isLockingOthers: boolean;
let setControls: (controls: Control[]) => void;
let leave: () => void;

/**
 * Calls useTour above TourPage on purpose, to see the tour as the rest of the app does.
 */
function Page({ navigation }: { navigation: { navigate: (name: "next") => void } }) {
  ({ isOngoing: isLockingOthers } = useTour());
  leave = () => navigation.navigate("next");
  return (
    <TourPage>
      <Controls />
    </TourPage>
  );
}

/**
 * Hands its state out to the tests while rendering, so the variables are up to date only after act
 * has finished.
 */
function Controls() {
  const [controls, set] = useState<Control[]>([]);
  const [showNudge, setShowNudge] = useState(false);
  ({ tour, changeTour, isOngoing: isLocking } = useTour());
  setControls = set;
  // The hints are mounted only during a tour, as duringTour does in the app; their mount and
  // unmount effects are part of what is tested.
  return (
    <>
      {tour.status === "ongoing" &&
        controls.map(({ isOn = true, params }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a control is its place.
          <CoreControlHint key={index} active={isOn} component="core-control" height={355} params={params} />
        ))}
      <Nudge deviceType="bulb" onboardingSupport showNudge={showNudge} setShowNudge={setShowNudge} />
      <OnboardingOverlay />
    </>
  );
}

const open = async () => {
  renderThemed(
    <OnboardingProvider>
      <NotificationStack>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="page" component={Page} />
            <Stack.Screen name="next">{() => null}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </NotificationStack>
    </OnboardingProvider>,
  );
  // Gives the nudge time to read the stored tours before a test looks at it.
  await act(() => jest.advanceTimersByTimeAsync(10));
};

/**
 * Tour and controls change in one act, so the hints mount with their params already in place. The
 * record is built from the default, which leaves nothing of an earlier tour.
 */
const begin = (deviceType: string, controls: Control[]) =>
  act(() => {
    const status = OnboardingStatus.ONGOING;
    changeTour({ ...OnboardingInfoDefault, deviceType, status, onboardingSupport: true });
    setControls(controls);
  });
/**
 * Replaces the whole list. Keys are places, so a control at the same place stays mounted and sees
 * new params, not a new start.
 */
const show = (...controls: Control[]) => act(() => setControls(controls));

beforeEach(() => jest.useFakeTimers());
// Real timers come back before the storage is awaited. Without the removal, a tour taken in one
// test would hide the nudge in the next.
afterEach(async () => {
  jest.useRealTimers();
  await LocalStorage.remove("tutorials");
  counted();
});

// The four steps are ring slide, slide, temperature and colours. Each is first met with a control
// that doesn't fulfil it.
test("a light's tour waits for each of its gestures, and lets go of all but the button that a step needs", async () => {
  await open();
  const light = (onboardingAction: OnboardingAction, variant: "color" | "temperature" = "color") =>
    ({ params: { feature: "colored", onboardingAction, variant } }) satisfies Control;
  const onPress = jest.fn();
  const atRest = light(OnboardingAction.UNDEFINED, "temperature");
  // The light is off and shows temperature: the hint asks for it to be switched on, and the way
  // back to the colour ring has to wait.
  begin("light", [{ isOn: false, params: { ...atRest.params, onPress } }]);
  expect(onPress).not.toHaveBeenCalled();
  // Now it is on at step 0, so the ring of colours is asked for, once.
  show({ params: { ...atRest.params, onPress } });
  expect(onPress).toHaveBeenCalledTimes(1);

  // A slide belongs to step 1, so at step 0 it changes nothing.
  show(light(OnboardingAction.SLIDE));
  expect(tour).toMatchObject({ currentStep: 0, enabledSubControlName: "" });
  show(light(OnboardingAction.RING_SLIDE));
  expect(tour.currentStep).toBe(1);
  show(light(OnboardingAction.SLIDE));
  expect(tour).toMatchObject({ currentStep: 2, enabledSubControlName: "devicesControlsTemperature" });
  show(light(OnboardingAction.SLIDE, "temperature"));
  expect(tour).toMatchObject({ currentStep: 3, enabledSubControlName: "devicesControlsColors" });
  expect(isLocking).toBe(true);
  // Back on colours at the last index, 3: the tour is completed and its index returns to 0.
  show(light(OnboardingAction.SLIDE));
  expect(tour).toMatchObject({ status: "completed", currentStep: 0 });
  expect(isLocking).toBe(false);
  // The closing sheet is loaded lazily and needs a moment.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  screen.getByText(/to customize your light further/);
  expect(counted()).toEqual(["Tap-FAQBrightness", "Tap-FAQHex", "TapFAQToggleColor", "TapFAQToggleColor"]);
});

// A "oneRing" light has only the first two steps, and its temperature ring counts as the right
// place to begin, so onPress stays unused.
test("a lamp that only shines white is asked for nothing but what it can do", async () => {
  await open();
  const onPress = jest.fn();
  const light = (onboardingAction: OnboardingAction) =>
    ({ params: { feature: "oneRing", onboardingAction, variant: "temperature", onPress } }) satisfies Control;
  begin("bulb", [light(OnboardingAction.UNDEFINED)]);
  expect(isLocking).toBe(true);
  show(light(OnboardingAction.RING_SLIDE));
  show(light(OnboardingAction.SLIDE));
  expect(tour.status).toBe("completed");
  expect(onPress).not.toHaveBeenCalled();
});

// The camera's steps 4 and 5 are the two turns. The phone stops at 4; the tablet passes both and
// waits at 6 for zooming out.
test.each([
  ["phone, which is to be turned next", 390, 4],
  ["tablet, where a turn changes nothing", 820, 6],
])("a camera's picture and its pad agree on each step on a %s", async (_device, width, nextStep) => {
  const window = Dimensions.get("window");
  Dimensions.set({ window: { ...window, width } });
  await open();
  // The picture reports PINCH_IN all along, which fulfils step 0 at once and no later step. The
  // pad exists only while it is open, and reports a tap only when given one.
  const camera = (isPadOpen: boolean, ...taps: OnboardingAction[]): Control[] => {
    const params = { supportedFeature: "ptzCamera", onboardingAction: OnboardingAction.PINCH_IN } as const;
    const pad = {
      ...params,
      onboardingAction: taps[0] ?? OnboardingAction.UNDEFINED,
      isMainCoreControl: false,
    };
    const panTiltStatus = isPadOpen ? "active" : undefined;
    const picture = { params: { ...params, panTiltStatus, isMainCoreControl: true } } as const;
    return isPadOpen ? [picture, { params: { ...pad, panTiltStatus } }] : [picture];
  };
  begin("camera", camera(false));
  expect(tour).toMatchObject({ currentStep: 1, enabledSubControlName: "devicesControlsPantilt" });
  // Picture and pad both see that the pad is open, yet the tour may move by one step only.
  show(...camera(true));
  expect(tour).toMatchObject({ currentStep: 2, enabledSubControlName: "" });
  show(...camera(true, OnboardingAction.TAP));
  expect(tour).toMatchObject({ currentStep: 3, enabledSubControlName: "devicesControlsPantilt" });
  // Step 3 is for the picture to see: the pad is gone by the time it is fulfilled.
  show(...camera(false));
  expect(tour).toMatchObject({ currentStep: nextStep, feature: "ptzCamera" });
  // Four events for four steps: none is counted twice, and the turns passed over on the tablet add
  // none.
  expect(counted()).toEqual(["Tap-FAQZoomIn", "Tap-FAQPanTilt", "Tap-FAQPanRight", "Tap-FAQPanTilt"]);
  // The window is shared by the tests that follow, so its size is put back.
  act(() => Dimensions.set({ window }));
});

test("a floodlight's tour ends when its tip was read", async () => {
  await open();
  const light = (isOn: boolean): Control => ({
    isOn,
    params: { feature: "dimmable", onboardingAction: OnboardingAction.TAP },
  });
  begin("floodlight", [light(false)]);
  // Jumps over zooming, turning and the tab bar to step 5, which wants the light on. It is off, so
  // the tour stays there.
  act(() => void changeTour((current) => ({ ...current, currentStep: 5 })));
  expect(tour.currentStep).toBe(5);
  show(light(true));
  expect(tour.currentStep).toBe(6);
  // The last step is done, but the tour goes on until the tip is dismissed.
  show(light(false));
  screen.getByText("Want the light to go on automatically?");
  expect(tour.status).toBe("ongoing");
  act(() => NotificationStack.clear());
  // Longer than the 800 that the hint waits after the dismissal.
  await act(() => jest.advanceTimersByTimeAsync(1200));
  expect(tour.status).toBe("completed");
});

test("a tour locks nothing that it doesn't lead through, and ends with its page", async () => {
  await open();
  // No list of the light's guide is called "dimmable", so there is no step and nothing to lock.
  begin("bulb", [{ params: { feature: "dimmable", onboardingAction: OnboardingAction.TAP } }]);
  expect(isLocking).toBe(false);
  // Another kind of device during a running tour: the provider turns ONGOING into SKIPPED.
  act(() => void changeTour({ ...tour, deviceType: "camera" }));
  expect(tour.status).toBe("skipped");

  begin("bulb", [{ params: { feature: "colored", onboardingAction: OnboardingAction.UNDEFINED } }]);
  expect([isLocking, isLockingOthers]).toEqual([true, false]);
  // The page stays in the stack under the next one; losing focus is enough to end the tour.
  act(leave);
  expect(tour.status).toBe("skipped");
});

test("the phone's back button leaves the tour, also where it only closes something on the page", async () => {
  const listen = jest.spyOn(BackHandler, "addEventListener");
  await open();
  begin("bulb", [{ params: { feature: "colored", onboardingAction: OnboardingAction.UNDEFINED } }]);
  // The hint mounts after the navigator, so the last listener added is its own.
  const press = listen.mock.lastCall?.[1];
  // The listener must return false, so that the press still does its usual work.
  act(() => expect(press?.({ type: "hardwareBackPress", timeStamp: 0 })).toBe(false));
  expect(tour).toMatchObject({ status: "skipped", currentStep: 0 });
});

// A third of 300 is 100 and a third of 150 is 50; names without a side stay at 0.
test.each([
  ["top-left", -100, -50],
  ["center-right", 100, 0],
  ["bottom", 0, 50],
  ["center", 0, 0],
  ["nudge", 0, 0],
] as const)("a gesture at %s lies %i to the right of the middle, and %i below it", (position, x, y) => {
  expect(calcPosition(position, { width: 300, height: 150 })).toEqual({ positionX: x, positionY: y });
});

test("a tour is offered until somebody has taken or declined it", async () => {
  await open();
  // Nothing is stored yet, so the tour's state is INITIAL and the dot shows.
  screen.getByTestId("nudge");
  const onPress = jest.fn();
  const ask = { deviceType: "bulb", status: OnboardingStatus.QUEUED, onPress, onboardingSupport: true };
  act(() => void changeTour({ ...OnboardingInfoDefault, ...ask }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  fireEvent.press(screen.getByText("Maybe later"));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(tour.status).toBe("skipped");
  expect(screen.queryByTestId("nudge")).toBeNull();
  // Lets the skipped tour reach the storage before the app is taken down.
  await act(() => jest.advanceTimersByTimeAsync(10));

  // The new provider starts from the default record, so only the stored tour can keep the dot away
  // now.
  screen.unmount();
  await open();
  expect(screen.queryByTestId("nudge")).toBeNull();
});
