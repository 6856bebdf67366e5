/*
 * Drives the send help store, and the stores that show its state, against a demo cloud on a fake
 * clock. A typical test starts with startWithHelp, makes the cloud refuse, lose or delay
 * something, calls for help or cancels, and then compares what the store believes with the alarm
 * that the cloud holds. Time moves when a test settles, so a pending promise is usually joined
 * with settle in one Promise.all; awaited alone, it could wait for a timer that nobody runs.
 * Opening the app again on the same cloud plays a restart, where a new store has to work out what
 * became of an earlier call.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { ALBANY, openApp, settle, startWithHelp } from "@tests/support/callForHelp";
import type { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { Deferred } from "@/common/deferred";
import { eventListeners } from "@/common/eventListeners";
import { startSession } from "@/common/session";
import type { SendHelpStatusAnswer } from "@/core/sdk/operations";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { demoInternals } from "@/demo-cloud";
import { newCustomer } from "@/demo-cloud/household/customers";
import { toAlarmRequest } from "./alarmRequest";
import { AlarmStatus, EmergencyServiceType } from "./types";

const MINUTE = 60_000;

// Alarms here live for minutes, hours or days, which only a fake clock can get through quickly.
beforeEach(() => jest.useFakeTimers());
// Saved data, spies and pending timers would otherwise reach the next test. The timers are cleared
// before the real clock returns, because clearAllTimers works on the fake one.
afterEach(async () => {
  startSession();
  eventListeners.clear();
  await AsyncStorage.clear();
  jest.restoreAllMocks();
  jest.clearAllTimers();
  jest.useRealTimers();
});

/**
 * Puts a second customer straight into the cloud's state, without a sign-up, and returns just the
 * credentials that signIn needs.
 */
function addOtherUser() {
  const other = { email: "other@halvo.test", password: "other-home-1" };
  demoInternals.cloud.state.customers.push(
    newCustomer({ ...other, firstName: "Other", lastName: "Person", emailVerified: true }),
  );
  return other;
}

it("calls for help at the confirmed address, and follows the alarm to its end", async () => {
  const { cloud, prepare, sendHelpStore, ...stores } = await startWithHelp();
  const { sendHelpActions } = stores.devicesStore;
  expect(sendHelpActions.dispatchButtonRoute).toBe("sendHelpDispatchOptionsPage");

  prepare();
  sendHelpStore.dispatch?.updateDispatchOption(EmergencyServiceType.Fire);
  // Changes the address for this one call: the request below carries number 20, while the home's
  // saved address must still say 18 afterwards.
  sendHelpStore.dispatch?.updateTemporaryAddress({ ...ALBANY, address_line_1: "20 Maple Street" });
  if (!sendHelpStore.dispatch) throw new Error("Nothing to dispatch");
  await sendHelpStore.createAlarm(toAlarmRequest(sendHelpStore.dispatch, stores.authenticationStore.profile));

  // Compares the whole request, so a field too many fails as well. The address goes out under
  // other names than the stores use, such as line1 for address_line_1.
  expect(cloud.customer.alarm?.request).toEqual({
    deviceId: cloud.idOf("Hall"),
    location: { address: { line1: "20 Maple Street", city: "Albany", state: "NY", zip: "12207" } },
    name: "Test Person",
    phone: "+15550100199",
    services: { fire: true, police: false, medical: false },
    testAlarm: false,
  });
  expect(stores.locationStore.primaryLocation?.address?.address_line_1).toBe("18 Maple Street");
  // A function, so that each call reads the four stores afresh; the same check runs while the
  // alarm is open and after it has closed.
  const badges = () => [
    stores.authenticationStore.showSendHelpBadge,
    stores.rulesStore.showSendHelpBadge,
    stores.activityStore.showSendHelpBadge,
    stores.dashboardStore.showSendHelpBadge,
  ];
  expect(badges()).toEqual([true, true, true, true]);
  expect(sendHelpActions).toMatchObject({
    dispatchButtonRoute: undefined,
    status: { route: "sendHelpDispatchStatus", translationString: "sendHelp.alarmRequestedTitle" },
  });

  // Three minutes bring the second step of the alarm, and nine more, twelve in all, its closing.
  await settle(3 * MINUTE);
  expect(sendHelpActions.status?.translationString).toBe("sendHelp.psapContactedTitle");
  await settle(9 * MINUTE);
  expect(sendHelpStore.alarm?.status).toBe(AlarmStatus.Closed);
  expect(badges()).toEqual([false, false, false, false]);
  expect(sendHelpActions).toMatchObject({ status: undefined, dispatchButtonRoute: expect.any(String) });
  // Spied on only after the closing, so the questions asked while the alarm was open don't count.
  // Nine quiet minutes show that the asking has ended with it.
  const ask = jest.spyOn(VornixSdk, "getSendHelpStatus");
  await settle(9 * MINUTE);
  expect(ask).not.toHaveBeenCalled();
});

it("asks for the service that the user has chosen, and for no other", async () => {
  const { authenticationStore, prepare, sendHelpStore } = await startWithHelp();
  prepare();
  const { dispatch } = sendHelpStore;
  if (!dispatch) throw new Error("Nothing to dispatch");
  // Goes through the services on one and the same dispatch, so each choice must replace the one
  // before: after fire, choosing police has to set fire back to false.
  for (const service of Object.values(EmergencyServiceType)) {
    dispatch.updateDispatchOption(service);
    const { services } = toAlarmRequest(dispatch, authenticationStore.profile);
    expect(services).toEqual({ fire: false, police: false, medical: false, [service]: true });
  }
});

it("can be called for again three hours after the last news of an alarm that nobody has closed", async () => {
  const { callForHelp, cloud, sendHelpStore, ...stores } = await startWithHelp();
  await callForHelp();
  const { alarm } = cloud.customer;
  if (!alarm) throw new Error("Nobody has called for help");
  // The cloud lays out an alarm's steps ahead of time. Taking out the closing one leaves an alarm
  // that goes on without an end.
  alarm.steps = alarm.steps.filter(({ status }) => status !== AlarmStatus.Closed);
  // The time of the last step left, which may still lie ahead. Counting from it, the first check
  // falls at 179 minutes and the second at 181, on either side of the three hours.
  const lastNews = alarm.steps.at(-1)?.at ?? 0;
  await settle(lastNews + 179 * MINUTE - Date.now());
  expect([sendHelpStore.userHasActiveAlarm, sendHelpStore.allowDispatch]).toEqual([true, false]);
  await settle(2 * MINUTE);
  expect([sendHelpStore.userHasActiveAlarm, sendHelpStore.allowDispatch]).toEqual([false, true]);
  expect(stores.devicesStore.sendHelpActions.status).toBeUndefined();
});

describe("a call for help", () => {
  // The mishap is the name of the cloud's method that causes it. Lost on its way, the request
  // never becomes an alarm; with only its answer lost, the alarm exists and the store must find
  // that out.
  it.each([
    ["refused", "refuse", "failed", false],
    ["lost on its way", "lose", "failed", false],
    ["heard, though its answer got lost", "loseAnswer", "made", true],
  ] as const)("that is %s counts as what it is", async (_case, mishap, outcome, isActive) => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    cloud[mishap]("createAlarmRequest");
    expect(await callForHelp()).toBe(outcome);
    expect(sendHelpStore).toMatchObject({ userHasActiveAlarm: isActive, isRequesting: false });
    // Holds the store's verdict against the cloud itself, so the two can't be wrong in different
    // ways.
    expect(cloud.customer.alarm !== undefined).toBe(isActive);
  });

  // The first call arrives, but its answer and the question after it are both lost, so it counts
  // as failed although its alarm stands. The second attempt finds that alarm: for the same address
  // it counts as made, for another one as failed, since the help is going elsewhere.
  it.each([
    ["again", undefined, "made"],
    ["for another address", "99 Other Road", "failed"],
  ])("is asked after before it is made %s", async (_case, street, outcome) => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    cloud.dropLiveChannel();
    cloud.loseAnswer("createAlarmRequest");
    cloud.lose("getSendHelpStatus");
    expect(await callForHelp()).toBe("failed");
    const first = cloud.customer.alarm;
    expect(first).toBeDefined();
    expect(await callForHelp(0, EmergencyServiceType.Police, street)).toBe(outcome);
    // The very same object, which shows that the second attempt raised no second alarm.
    expect(cloud.customer.alarm).toBe(first);
    expect(sendHelpStore.userHasActiveAlarm).toBe(true);
    expect(sendHelpStore.standing?.asked.location).toMatchObject({ address: { line1: "18 Maple Street" } });
  });

  it("goes out again when nobody can say whether the first was heard", async () => {
    const { cloud, callForHelp } = await startWithHelp();
    cloud.lose("createAlarmRequest");
    cloud.lose("getSendHelpStatus");
    // Holds the question back for a minute, while the second call below is given five seconds. It
    // can't be made in that time if it waits for the question.
    cloud.delay("getSendHelpStatus", 60_000);
    expect(await callForHelp()).toBe("failed");
    expect(await callForHelp(5_000)).toBe("made");
    expect(cloud.customer.alarm).toBeDefined();
  });

  // Camera, service and the expected owner describe the other phone's call; the street belongs to
  // the call made here, which is for medical help. "18 maple  street", with its small letters and
  // double space, still has to match the home's address.
  it.each([
    ["the same help at the same camera", "Hall", "medical", "18 maple  street", "made", true],
    ["other help", "Hall", "fire", undefined, "failed", false],
    ["another camera", "Garage", "medical", undefined, "failed", false],
    ["another address", "Hall", "medical", "99 Other Road", "failed", false],
  ])(
    "counts as what it is beside another phone's for %s",
    async (_case, camera, service, street, outcome, isOwn) => {
      const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
      // Keeps this phone from hearing of the other's alarm by itself, so it has to find out in the
      // course of its own call.
      cloud.dropLiveChannel();
      await Promise.all([cloud.callForHelp(camera, service), settle()]);
      const theirs = cloud.customer.alarm;
      expect(await callForHelp(0, EmergencyServiceType.Medical, street)).toBe(outcome);
      expect(cloud.customer.alarm).toBe(theirs);
      expect(sendHelpStore.isOwnCallOpen).toBe(isOwn);
      expect(sendHelpStore.userHasActiveAlarm).toBe(true);
      expect(sendHelpStore.standing?.asked.services).toMatchObject({ [service]: true });
    },
  );

  it("isn't taken for another one by a cloud that doesn't say what its alarm is for", async () => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    const ask = VornixSdk.getSendHelpStatus;
    // Wraps the real question and strips the services from its answer. The store can then see that
    // there is an alarm, but not for what.
    jest.spyOn(VornixSdk, "getSendHelpStatus").mockImplementation(async () => {
      const answer = await ask();
      delete answer.alarmInfo?.alarm?.services;
      return answer;
    });
    // The news of the other call comes before the answer to this one.
    cloud.delay("createAlarmRequest", 5_000);
    // The request for medical help is held for 5 seconds, during which another phone's call for
    // fire gets in first. An alarm without services mustn't pass for the answer to this one.
    const calling = callForHelp(10_000, EmergencyServiceType.Medical);
    await cloud.callForHelp("Hall", "fire");
    expect(await calling).toBe("failed");
    expect([sendHelpStore.isOwnCallOpen, sendHelpStore.userHasActiveAlarm]).toEqual([false, true]);

    // Nor is the next one for the last, which nobody had confirmed.
    cloud.dropLiveChannel();
    // Clears the other phone's alarm out of the way, so that the next two calls meet only each
    // other.
    await Promise.all([sendHelpStore.cancelAlarm(sendHelpStore.alarm?.alarmId ?? ""), settle()]);
    cloud.loseAnswer("createAlarmRequest");
    cloud.lose("getSendHelpStatus");
    expect(await callForHelp(0, EmergencyServiceType.Medical)).toBe("failed");
    // The medical call has reached the cloud without anybody confirming it. This one finds an
    // alarm that doesn't say what it is for, and may not claim it for police.
    expect(await callForHelp(0, EmergencyServiceType.Police)).toBe("failed");
    expect(sendHelpStore.isOwnCallOpen).toBe(false);
  });

  it("goes out although another phone has asked for the same, when that was cancelled meanwhile", async () => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    await Promise.all([cloud.callForHelp("Hall", "medical"), settle()]);
    const theirs = cloud.customer.alarm?.alarmId ?? "";
    cloud.dropLiveChannel();
    await cloud.otherPhone("updateAlarmStatusRequest", { status: "CANCELED" }, theirs);
    // With the live channel down the store still takes the cancelled alarm for an open one, so the
    // next call can't rest on what the store remembers.
    expect(sendHelpStore.userHasActiveAlarm).toBe(true);
    expect(await callForHelp(0, EmergencyServiceType.Medical)).toBe("made");
    // A new id, so this is an alarm of its own and not the cancelled one.
    expect(cloud.customer.alarm?.alarmId).not.toBe(theirs);
  });

  it("counts for itself, whatever the late answer to one that was cancelled before", async () => {
    const { prepare, sendHelpStore } = await startWithHelp();
    // Answers that the test gives by hand, so that the first can arrive while the second is still
    // awaited.
    const answers = [new Deferred<object>(), new Deferred<object>()];
    const send = VornixSdk.createAlarmRequest;
    const spy = jest.spyOn(VornixSdk, "createAlarmRequest");
    // The first request really goes to the cloud and raises an alarm that can be cancelled; just
    // its answer is kept back. The second one never gets there.
    spy.mockImplementationOnce(async (request) => {
      await send(request);
      return answers[0].promise;
    });
    spy.mockImplementationOnce(() => answers[1].promise);
    const wrong = sendHelpStore.createAlarm(prepare());
    await settle();
    await Promise.all([sendHelpStore.cancelAlarm(sendHelpStore.alarm?.alarmId ?? ""), settle()]);
    const right = sendHelpStore.createAlarm(prepare(EmergencyServiceType.Medical));
    await settle();
    // The late answer belongs to the cancelled call. If it ended the request that is under way,
    // isRequesting would turn false here.
    answers[0].resolve({});
    await Promise.all([wrong, settle()]);
    expect(sendHelpStore.isRequesting).toBe(true);
    answers[1].reject(new Error("No answer"));
    // The expectation goes into the same Promise.all as settle, so the rejection has a handler
    // while time moves on.
    await Promise.all([expect(right).rejects.toThrow(), settle()]);
    expect(sendHelpStore.userHasActiveAlarm).toBe(false);
  });

  // With 0 minutes the others' alarm stands before the call fails; with 48 * 60, or 2880 minutes,
  // it comes two days after the failure.
  it.each([
    ["on its way when it fails", 0],
    ["called for two days after it", 48 * 60],
  ])("gives way for good to help that others have %s", async (_case, minutes) => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    if (minutes === 0) await Promise.all([cloud.callForHelp("Hall", "fire"), settle()]);
    cloud.lose("createAlarmRequest");
    expect(await callForHelp(0, EmergencyServiceType.Medical)).toBe("failed");
    await settle(minutes * MINUTE);
    // Two days later even the same help is another story.
    if (minutes > 0) await Promise.all([cloud.callForHelp("Hall", "medical"), settle()]);
    // The others' alarm takes the place of the failed call without counting as a surprise, for it
    // isn't what became of that call.
    expect([sendHelpStore.standing?.status, sendHelpStore.surprises]).toEqual(["alarm_requested", 0]);
    // Two steps on from the request lies the closing. The store has to follow the others' alarm to
    // its end like one of its own.
    cloud.advanceAlarm();
    cloud.advanceAlarm();
    await settle();
    expect(sendHelpStore.standing?.status).toBe(AlarmStatus.Closed);
  });

  it.each([
    ["lost", undefined],
    ["refused for its own sake", 400],
  ])("that is %s isn't taken for yesterday's, which nobody has closed", async (_case, status) => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    expect(await callForHelp()).toBe("made");
    // Cuts the alarm down to its first step, so that a day later it is still not closed.
    if (cloud.customer.alarm) cloud.customer.alarm.steps.length = 1;
    await settle(24 * 60 * MINUTE);
    if (status) cloud.refuse("createAlarmRequest", { status });
    else cloud.lose("createAlarmRequest");
    expect(await callForHelp()).toBe("failed");
    // The new call's own failure has to stand here. Had it been mistaken for yesterday's alarm,
    // the user would be told that help is coming.
    expect([sendHelpStore.standing?.status, sendHelpStore.allowDispatch]).toEqual(["failed", true]);
  });

  it.each(["fire", "medical"])(
    "is led to the old alarm for %s that stands in its way, and isn't taken for that",
    async (service) => {
      const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
      await Promise.all([cloud.callForHelp("Hall", service), settle()]);
      // Sets the clock four hours on without running the timers in between. The alarm is then past
      // the three hours for which it counts as active.
      jest.setSystemTime(Date.now() + 240 * MINUTE);
      if (cloud.customer.alarm) cloud.customer.alarm.steps.length = 1;
      await Promise.all([sendHelpStore.getSendHelpStatus(), settle()]);
      expect(sendHelpStore.userHasActiveAlarm).toBe(false);
      expect(await callForHelp(0, EmergencyServiceType.Medical)).toBe("failed");
      // The old alarm, which had dropped out of sight, has to count as active again once the cloud
      // turns a new call down for it, or the user couldn't tell what is in his way.
      expect(sendHelpStore.userHasActiveAlarm).toBe(true);
    },
  );

  // The second value is what the other phone has called for, the third whether this phone is still
  // unaware of it.
  it.each([
    ["had it listed", "medical", false, "made"],
    ["had never heard of it", "medical", true, "failed"],
    ["hears later that it is for other help", "fire", true, "failed"],
  ])(
    "is open when the cloud refuses it for that, to a phone that %s",
    async (_case, service, isNews, outcome) => {
      const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
      if (isNews) cloud.dropLiveChannel();
      await Promise.all([cloud.callForHelp("Hall", service), settle()]);
      // Loses the next three questions, so after the refusal the store has to judge by what it
      // already knows.
      for (let time = 0; time < 3; time += 1) cloud.lose("getSendHelpStatus");
      expect(await callForHelp(0, EmergencyServiceType.Medical)).toBe(outcome);
      expect(sendHelpStore.standing?.status).not.toBe("failed");
      await settle(10_000);
      takeComplaints();
      // Ten seconds later the store knows what the alarm is for. It is his own if it is for
      // medical help and not if it is for fire, and either way that is one piece of news for him.
      expect([sendHelpStore.isOwnCallOpen, sendHelpStore.surprises]).toEqual([service === "medical", 1]);
    },
  );

  it("is one call for two presses, however late the answer, and shows everywhere meanwhile", async () => {
    const { cloud, devicesStore, prepare, sendHelpStore } = await startWithHelp();
    cloud.delay("createAlarmRequest", 20_000);
    // Both presses come before any answer, so the second has to join the first instead of sending
    // a request of its own.
    const presses = [sendHelpStore.createAlarm(prepare()), sendHelpStore.createAlarm(prepare())];
    // Half of the 20 seconds that the cloud takes: the call is neither made nor failed yet, but no
    // other may be started.
    await settle(10_000);
    expect([sendHelpStore.isRequesting, sendHelpStore.allowDispatch]).toEqual([true, false]);
    expect(devicesStore.sendHelpActions.status?.translationString).toBe("sendHelp.requestingTitle");
    await settle(10_000);
    await Promise.all(presses);
    expect([sendHelpStore.isRequesting, sendHelpStore.isOwnCallOpen]).toEqual([false, true]);
  });

  it("is in doubt again when the cloud has taken it and lists no alarm", async () => {
    const { callForHelp, sendHelpStore } = await startWithHelp();
    // The cloud accepts the call but keeps answering that there is no alarm.
    jest.spyOn(VornixSdk, "getSendHelpStatus").mockResolvedValue({ enabled: true, alarmInfo: {} });
    expect(await callForHelp()).toBe("made");
    // After 30 seconds the accepted call is still believed in. By two and a half minutes it no
    // longer is, and the user is told.
    await settle(MINUTE / 2);
    expect(sendHelpStore.userHasActiveAlarm).toBe(true);
    await settle(2 * MINUTE);
    expect([sendHelpStore.userHasActiveAlarm, sendHelpStore.surprises]).toEqual([false, 1]);
  });

  it("counts as made once the cloud has it, whatever becomes of the news", async () => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    cloud.dropLiveChannel();
    for (let call = 0; call < 3; call += 1) cloud.lose("getSendHelpStatus");
    expect(await callForHelp()).toBe("made");
    // Made, though no alarm has been read yet. Dispatching must stay barred all the same, or the
    // user could send a second call on top of the first.
    expect([sendHelpStore.alarm, sendHelpStore.allowDispatch]).toEqual([undefined, false]);
    expect(sendHelpStore.statusTranslationString).toBe("sendHelp.alarmRequestedTitle");
    await settle(10_000);
    takeComplaints();
    expect(sendHelpStore.alarm?.status).toBe(AlarmStatus.AlarmRequested);
  });

  it("isn't forgotten over an older answer that comes late", async () => {
    const { callForHelp, sendHelpStore } = await startWithHelp();
    const late = new Deferred<SendHelpStatusAnswer>();
    jest.spyOn(VornixSdk, "getSendHelpStatus").mockReturnValueOnce(late.promise);
    // Asked before the call and answered after it. The answer describes a time without an alarm,
    // so it mustn't wipe out the newer one.
    const early = sendHelpStore.getSendHelpStatus();
    expect(await callForHelp()).toBe("made");
    late.resolve({ enabled: true, alarmInfo: {} });
    await early;
    expect(sendHelpStore.userHasActiveAlarm).toBe(true);
  });

  it("goes to the camera's own home, or else to the primary one, unless the user says otherwise", async () => {
    const { cloud, locationStore, sendHelpStore } = await startWithHelp();
    const cabin = await locationStore.createLocation("Cabin");
    // Moves the camera to a home that has no address yet, so the dispatch has to borrow the
    // primary home's and say from which home it comes.
    await locationStore.updateDeviceLocation(cabin?.locationId ?? "", cloud.idOf("Hall"));
    sendHelpStore.initializeDispatch(cloud.idOf("Hall"));
    const { dispatch } = sendHelpStore;
    if (!dispatch) throw new Error("Nothing to dispatch");
    const street = () => dispatch.temporaryAddress.address_line_1;
    expect(street()).toBe("18 Maple Street");
    expect(dispatch.borrowedFrom?.displayName).toBe("Home");

    // Somebody else of the household enters it while the page is open.
    cloud.customer.locations[1].address = { ...ALBANY, address_line_1: "1 Lake Road" };
    await locationStore.listLocations();
    expect(street()).toBe("1 Lake Road");
    expect(dispatch.borrowedFrom).toBeUndefined();
    // From here on the user's own words count. Before this edit the dispatch followed the cabin's
    // address to 1 Lake Road; after it, the change to 3 Lake Road leaves 2 Lake Road standing.
    dispatch.updateTemporaryAddress({ ...ALBANY, address_line_1: "2 Lake Road" });
    cloud.customer.locations[1].address = { ...ALBANY, address_line_1: "3 Lake Road" };
    await locationStore.listLocations();
    expect(street()).toBe("2 Lake Road");
  });
});

describe("cancelling", () => {
  it.each([
    ["accepted", undefined, "done", AlarmStatus.Canceled],
    ["refused", "refuse", "failed", AlarmStatus.AlarmRequested],
    ["lost on its way", "lose", "failed", AlarmStatus.AlarmRequested],
    ["heard, though its answer got lost", "loseAnswer", "done", AlarmStatus.Canceled],
  ] as const)("that is %s shows as what it is", async (_case, mishap, outcome, status) => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    await callForHelp();
    if (mishap) cloud[mishap]("updateAlarmStatusRequest");
    // Turns both endings into a word at once, so a rejection is handled before settle lets it
    // happen.
    const cancelling = sendHelpStore.cancelAlarm(sendHelpStore.alarm?.alarmId ?? "").then(
      () => "done",
      () => "failed",
    );
    await settle();
    expect(await cancelling).toBe(outcome);
    expect(sendHelpStore.alarm?.status).toBe(status);
    expect(sendHelpStore.userHasActiveAlarm).toBe(status !== AlarmStatus.Canceled);
    takeComplaints();
  });
});

/**
 * Reads the alarm's id at the moment of the call, so it cancels whichever alarm the cloud holds
 * then. A test can use it again after a new call.
 */
const cancelByOther = (cloud: ReturnType<typeof startDemoCloud>) =>
  cloud.otherPhone("updateAlarmStatusRequest", { status: "CANCELED" }, cloud.customer.alarm?.alarmId ?? "");

describe("somebody who waits for help that others have called off is told so", () => {
  it.each(["when he has called for it", "when his own call was turned down for it, and he has kept it"])(
    "%s",
    async (way) => {
      const { authenticationStore, callForHelp, cloud, sendHelpStore, signIn } = await startWithHelp();
      // The case is picked by words in the test's name, so a change to the wording has to be made
      // here too.
      const isOthers = way.includes("turned down");
      if (isOthers) await Promise.all([cloud.callForHelp("Hall", "fire"), settle()]);
      expect(await callForHelp()).toBe(isOthers ? "failed" : "made");
      // His own call was turned down, so he counts on the other phone's alarm only because he says
      // so here. Without that, its cancellation would be no news to him.
      if (isOthers) sendHelpStore.believe(sendHelpStore.standing?.alarmId ?? "");
      await settle();
      expect(sendHelpStore.isMistaken).toBe(false);

      // He may have signed out since, and somebody else have used his phone.
      cloud.dropLiveChannel();
      await cancelByOther(cloud);
      await Promise.all([authenticationStore.logout(), settle()]);
      await signIn(addOtherUser());
      await settle(MINUTE);
      // Another user's session mustn't show the first one's disappointment, nor use it up: it has
      // to be there when he signs in again.
      expect(sendHelpStore.isMistaken).toBe(false);
      await Promise.all([authenticationStore.logout(), settle()]);
      await signIn();
      expect([sendHelpStore.isMistaken, sendHelpStore.standing?.status]).toEqual([
        true,
        AlarmStatus.Canceled,
      ]);

      // As long as he hasn't seen it, he is told at each start.
      const { sendHelpStore: next } = await openApp(cloud);
      expect(next.isMistaken).toBe(true);
      // He has now seen it. The settle that follows leaves time for that to take hold before the
      // next start, which has to stay silent.
      next.learnTruth();
      await settle();
      const { sendHelpStore: last } = await openApp(cloud);
      expect(last.isMistaken).toBe(false);
    },
  );

  it("when he couldn't cancel it, as far as anybody knew", async () => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    await callForHelp();
    cloud.dropLiveChannel();
    // The cancellation gets through, but its answer is lost and so are the next four questions. He
    // is told that it failed, goes on expecting help, and has to hear later that none is coming.
    cloud.loseAnswer("updateAlarmStatusRequest");
    for (let time = 0; time < 4; time += 1) cloud.lose("getSendHelpStatus");
    const cancelling = sendHelpStore.cancelAlarm(sendHelpStore.alarm?.alarmId ?? "");
    await Promise.all([expect(cancelling).rejects.toThrow(), settle()]);
    await settle(MINUTE);
    takeComplaints();
    expect(sendHelpStore.isMistaken).toBe(true);
  });
});

// isHeard says whether the cancellation reaches the cloud before the app is gone.
it.each([
  ["never reached the cloud", false],
  ["did", true],
])(
  "tells at the next start of help that comes against its user's will: his cancellation %s",
  async (_case, isHeard) => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    await callForHelp();
    const send = VornixSdk.updateAlarmStatusRequest;
    // Passes the cancellation on only if it is to be heard, and never answers, as if the app had
    // been closed in between. send was taken before the spy was set, so it is still the real
    // method.
    jest.spyOn(VornixSdk, "updateAlarmStatusRequest").mockImplementationOnce((...change) => {
      if (isHeard) send(...change).catch(() => undefined);
      return new Promise<never>(() => undefined);
    });
    void sendHelpStore.cancelAlarm(sendHelpStore.alarm?.alarmId ?? "");
    await settle(1_000);
    // As long as the cancellation is under way, nothing can be said against it.
    expect(sendHelpStore.isMistaken).toBe(false);
    const { sendHelpStore: next } = await openApp(cloud);
    // If the cloud never heard it, help is still coming to somebody who has called it off. If it
    // did, things are as he wished.
    expect(next.isMistaken).toBe(!isHeard);
    next.learnTruth();
    // From now on he counts on it.
    if (!isHeard) await Promise.all([cancelByOther(cloud), settle()]);
    // Once he has learnt that help is coming he relies on it, so a cancellation by others puts him
    // in the wrong again. In the other case there is nothing left to tell.
    expect(next.isMistaken).toBe(!isHeard);
  },
);

it.each(["was seen to", "was cancelled by its user", "was of yesterday, and others have called since"])(
  "says nothing of a call that %s",
  async (end) => {
    const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
    await callForHelp();
    if (end === "was cancelled by its user")
      await Promise.all([sendHelpStore.cancelAlarm(sendHelpStore.alarm?.alarmId ?? ""), settle()]);
    else cloud.dropLiveChannel();
    // A day is far more than the twelve minutes of an alarm, so one that wasn't cancelled has been
    // closed by now.
    jest.setSystemTime(Date.now() + 24 * 60 * MINUTE);
    if (end.includes("others")) {
      await cloud.callForHelp("Hall", "fire");
      // The others' later alarm was called off too, but he had never counted on that one.
      await cancelByOther(cloud);
    }
    const { sendHelpStore: next } = await openApp(cloud);
    await settle(MINUTE);
    takeComplaints();
    // Both the running store and a newly opened one stay silent, and the belief in the old call
    // has been dropped.
    expect([sendHelpStore.isMistaken, next.isMistaken, next.belief]).toEqual([false, false, undefined]);
  },
);

it("has just ended when its user cancels it: that is no failure", async () => {
  const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
  await callForHelp();
  cloud.dropLiveChannel();
  // Two steps close the alarm at the cloud while this phone, without its live channel, still takes
  // it for an open one.
  cloud.advanceAlarm();
  cloud.advanceAlarm();
  await Promise.all([sendHelpStore.cancelAlarm(sendHelpStore.alarm?.alarmId ?? ""), settle()]);
  takeComplaints();
  // cancelAlarm has resolved although there was nothing left to cancel, and the status names the
  // real end, Closed and not Canceled.
  expect(sendHelpStore.standing?.status).toBe(AlarmStatus.Closed);
});

it("hears of what other phones and agents do, and takes a status that it doesn't know for an open one", async () => {
  const { cloud, sendHelpStore, ...stores } = await startWithHelp();
  const { sendHelpActions } = stores.devicesStore;
  await Promise.all([cloud.callForHelp("Hall", "fire"), settle()]);
  expect(sendHelpActions.status?.translationString).toBe("sendHelp.alarmRequestedTitle");
  // A status that the store has no text for. It shows the general banner and keeps the alarm open,
  // because dropping it would hide help that is on its way.
  cloud.advanceAlarm("on_site");
  await settle();
  expect(sendHelpActions.status?.translationString).toBe("liveView.sendHelp.statusBannerDefault");
  cloud.advanceAlarm();
  await settle();
  expect([sendHelpActions.status, sendHelpActions.showStatusBadge]).toEqual([undefined, false]);
  expect(sendHelpActions.dispatchButtonRoute).toBeDefined();
});

it.each([
  ["was heard", "loseAnswer", AlarmStatus.AlarmRequested],
  ["was lost", "lose", "failed"],
] as const)("tells at the next start of a call that %s", async (_case, mishap, status) => {
  const { cloud, prepare, sendHelpStore } = await startWithHelp();
  cloud.dropLiveChannel();
  cloud.delay("createAlarmRequest", 10);
  cloud[mishap]("createAlarmRequest");
  // The app is closed before it hears.
  const never = new Promise<never>(() => undefined);
  // Taken before the spy replaces it, so the request can still reach the cloud while the app never
  // gets an answer.
  const send = VornixSdk.createAlarmRequest;
  jest.spyOn(VornixSdk, "createAlarmRequest").mockImplementationOnce((request) => {
    if (mishap === "loseAnswer") send(request).catch(() => undefined);
    return never;
  });
  void sendHelpStore.createAlarm(prepare());
  await settle(1_000);
  const { sendHelpStore: next } = await openApp(cloud);
  await settle(2_000);
  takeComplaints();
  // The new store has to recover the call that the old one left open, find out how it ended, and
  // count that as news for the user.
  expect([next.standing?.status, next.surprises > 0]).toEqual([status, true]);
  expect(next.standing?.asked.location).toMatchObject({ address: { line1: "18 Maple Street" } });
});

it("tells of a call in doubt after the next sign-in, when the session ended before anybody knew", async () => {
  const { authenticationStore, callForHelp, cloud, sendHelpStore, signIn } = await startWithHelp();
  cloud.lose("createAlarmRequest");
  cloud.lose("getSendHelpStatus");
  expect(await callForHelp()).toBe("failed");
  // The session ends while the call is still in doubt, so standing is cleared now and the doubt
  // has to come back with the same user's next sign-in.
  await Promise.all([authenticationStore.logout(), settle()]);
  expect(sendHelpStore.standing).toBeUndefined();
  await signIn();
  await settle(2_000);
  expect([sendHelpStore.standing?.status, sendHelpStore.surprises > 0]).toEqual(["failed", true]);
});

it("tells each user of a phone of his own call in doubt, whatever the others have called for since", async () => {
  const { authenticationStore, callForHelp, cloud, sendHelpStore, signIn } = await startWithHelp();
  const other = addOtherUser();
  cloud.lose("createAlarmRequest");
  cloud.lose("getSendHelpStatus");
  expect(await callForHelp()).toBe("failed");
  await Promise.all([authenticationStore.logout(), settle()]);
  await signIn(other);
  await settle(2_000);
  // The doubt belongs to the first user, so the second sees neither the call nor a surprise.
  expect([sendHelpStore.standing, sendHelpStore.surprises]).toEqual([undefined, 0]);
  cloud.refuse("createAlarmRequest");
  // The second user now has a failed call of his own on the same phone. It mustn't overwrite what
  // was kept for the first.
  expect(await callForHelp()).toBe("failed");
  await Promise.all([authenticationStore.logout(), settle()]);
  await signIn();
  await settle(2_000);
  expect([sendHelpStore.standing?.status, sendHelpStore.surprises > 0]).toEqual(["failed", true]);
});

it("is set up only when the cloud says so", async () => {
  const { accountStore, cloud, sendHelpStore } = await startWithHelp({ isSetUp: false });
  const row = () => accountStore.sendHelpListItem?.subtitleTx;
  // Settles before it returns, and gives "done" or "failed" instead of throwing, so each case can
  // be compared in one line.
  const enable = async () => {
    const enabling = sendHelpStore.enableSendHelpOnAccount(true).then(
      () => "done",
      () => "failed",
    );
    await settle();
    takeComplaints();
    return enabling;
  };
  // The row waits for the plan, which another feature fetches.
  expect([sendHelpStore.allowDispatch, row()]).toEqual([false, undefined]);
  cloud.refuse("enableSendHelpOnAccount");
  expect([await enable(), sendHelpStore.allowDispatch]).toEqual(["failed", false]);
  // The cloud has done the setting up and only its answer is lost, so the store has to ask before
  // it calls this a failure.
  cloud.loseAnswer("enableSendHelpOnAccount");
  expect([await enable(), sendHelpStore.allowDispatch]).toEqual(["done", true]);
});

it("asks after an alarm for three hours, and stops paying attention to one without news", async () => {
  const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
  await callForHelp();
  const { alarm } = cloud.customer;
  if (!alarm) throw new Error("There is no alarm");
  // Leaves the first step alone, so no news comes after the request and the three hours count from
  // there.
  alarm.steps = alarm.steps.slice(0, 1);
  const questions = jest.spyOn(VornixSdk, "getSendHelpStatus");
  await settle(179 * MINUTE);
  expect(sendHelpStore.userHasActiveAlarm).toBe(true);
  await settle(MINUTE);
  expect(sendHelpStore.userHasActiveAlarm).toBe(false);
  await settle(60 * MINUTE);
  // Sixty questions in the first 180 minutes make one every three minutes. The hour after that
  // adds none, since the alarm no longer counts as active.
  expect(questions).toHaveBeenCalledTimes(60);
});

it("shows nobody the alarm of whoever was signed in before", async () => {
  const { cloud, callForHelp, prepare, signIn, ...stores } = await startWithHelp();
  const { authenticationStore, dashboardStore, devicesStore, sendHelpStore } = stores;
  const other = addOtherUser();
  // With both questions lost, the store knows of an active call but has no alarm to show: a state
  // that has to be cleared at sign-out as well.
  for (let call = 0; call < 2; call += 1) cloud.lose("getSendHelpStatus");
  await callForHelp();
  expect(sendHelpStore).toMatchObject({ userHasActiveAlarm: true, alarm: undefined });
  cloud.delay("getSendHelpStatus", 5_000);
  // A question is still on its way when the user signs out. It has to end as cancelled, so that
  // its answer can't land in the next user's session; the expectation is attached before that
  // happens.
  const dropped = expect(sendHelpStore.getSendHelpStatus()).rejects.toMatchObject({ cancelled: true });
  const leaving = authenticationStore.logout();
  await settle();
  await leaving;
  await dropped;
  const traces = () => ({
    alarm: sendHelpStore.alarm,
    dispatch: sendHelpStore.dispatch,
    badge: dashboardStore.showSendHelpBadge,
    banner: devicesStore.sendHelpActions.status,
    button: devicesStore.sendHelpActions.dispatchButtonRoute,
  });
  const nothing = {
    alarm: undefined,
    dispatch: undefined,
    badge: false,
    banner: undefined,
    button: undefined,
  };
  expect(traces()).toEqual(nothing);
  await signIn(other);
  // Four minutes are longer than the three between two questions, so a question left over from the
  // first user would show itself here.
  await settle(4 * MINUTE);
  expect(traces()).toEqual(nothing);
});

it("takes no call that others have called off for the one that is being sent", async () => {
  const { cloud, prepare, sendHelpStore } = await startWithHelp();
  cloud.dropLiveChannel();
  await Promise.all([cloud.callForHelp("Hall", "police"), settle()]);
  await Promise.all([cancelByOther(cloud), settle()]);
  cloud.delay("createAlarmRequest", 5_000);
  const call = sendHelpStore.createAlarm(prepare());
  // Asks while the new request is held at the cloud, so the answer tells of the earlier, cancelled
  // alarm. Taking that for the new call would tell the user that his help was called off.
  await Promise.all([sendHelpStore.askAnew(), settle(1_000)]);
  expect([sendHelpStore.isMistaken, sendHelpStore.isRequesting]).toEqual([false, true]);
  await Promise.all([call, settle(10_000)]);
  // In the end the belief rests on the alarm that his own request has raised.
  expect(sendHelpStore.belief?.alarmId).toBe(cloud.customer.alarm?.alarmId);
});

it("tells its user that his call has arrived after he had cancelled another phone's, which he took for it", async () => {
  const { cloud, prepare, sendHelpStore } = await startWithHelp();
  cloud.delay("createAlarmRequest", 10_000);
  const call = sendHelpStore.createAlarm(prepare());
  await Promise.all([cloud.callForHelp("Hall", "police"), settle(1_000)]);
  const theirs = cloud.customer.alarm?.alarmId ?? "";
  // The other phone's alarm arrives first and asks for the same help at the same camera, so the
  // store can't but take it for his.
  expect(sendHelpStore.standing).toMatchObject({ alarmId: theirs, isOwn: true });
  // He cancels what he takes for his call, while his real request has seconds to go before it
  // reaches the cloud.
  await Promise.all([sendHelpStore.cancelAlarm(theirs), settle(1_000)]);
  expect([sendHelpStore.userHasActiveAlarm, sendHelpStore.surprises]).toEqual([false, 0]);

  await Promise.all([call, settle(10_000)]);
  const his = cloud.customer.alarm?.alarmId;
  expect(his).not.toBe(theirs);
  // His own call arrives after all, under another id. He believes that he has called it off, so he
  // has to be told of it.
  expect(sendHelpStore).toMatchObject({ surprises: 1, standing: { alarmId: his }, belief: { alarmId: his } });
});

it("takes no other help, which others have called for before its late answer, for what came of a call", async () => {
  const { cloud, prepare, sendHelpStore } = await startWithHelp();
  // The cloud takes the call at once and only the answer is ten seconds late, which leaves time to
  // cancel and for somebody else to call.
  cloud.delayAnswer("createAlarmRequest", 10_000);
  const call = sendHelpStore.createAlarm(prepare());
  await settle(1_000);
  await Promise.all([sendHelpStore.cancelAlarm(sendHelpStore.alarm?.alarmId ?? ""), settle(1_000)]);
  cloud.dropLiveChannel();
  await Promise.all([cloud.callForHelp("Hall", "fire"), call, settle(10_000)]);
  const { alarmId } = cloud.customer.alarm ?? {};
  // When the late answer comes, the cloud's alarm is the one for fire. It is shown, but neither as
  // his own nor as the outcome of his cancelled call.
  expect(sendHelpStore).toMatchObject({ surprises: 0, standing: { alarmId, isOwn: false } });
});

it("tells that a call was called off though an earlier cancellation is still on its way", async () => {
  const { cloud, callForHelp, sendHelpStore } = await startWithHelp();
  await callForHelp();
  // Keeps the first cancellation on its way for a minute, well past the second call and its end.
  cloud.delay("updateAlarmStatusRequest", 60_000);
  sendHelpStore.cancelAlarm(sendHelpStore.alarm?.alarmId ?? "").catch(() => undefined);
  await Promise.all([cancelByOther(cloud), settle(1_000)]);
  expect(await callForHelp()).toBe("made");
  await Promise.all([cancelByOther(cloud), settle(1_000)]);
  // The pending cancellation concerns the first alarm. It mustn't be read as his wish to cancel
  // the second, which others have called off while he waits for it.
  expect(sendHelpStore.isMistaken).toBe(true);
  // Runs past the minute of delay, so the held cancellation ends within this test.
  await settle(2 * MINUTE);
  takeComplaints();
});
