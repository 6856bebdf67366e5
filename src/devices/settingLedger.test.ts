/*
 * Plays out the orders in which a user's changes, the cloud's answers and its announcements can
 * meet, and checks what the screen shows after each. A map stands for the record: the ledger reads
 * it and writes to it, and the tests look at the same entry.
 */
import { SettingLedger } from "./settingLedger";

const ID = "light.brightness";

/**
 * `replaceRecord` writes past the ledger, as a fresh record would; the ledger learns of it only
 * through `recordReplaced`.
 */
function ledgerOf(value: unknown) {
  const shown = new Map([[ID, value]]);
  const ledger = new SettingLedger(
    (id) => shown.get(id),
    (id, next) => shown.set(id, next),
  );
  return { ledger, shown: () => shown.get(ID), replaceRecord: (next: unknown) => shown.set(ID, next) };
}

it("shows a change at once and goes back when it is refused", () => {
  const { ledger, shown } = ledgerOf(10);
  const change = ledger.begin(ID, 20);
  expect(shown()).toBe(20);
  change.refuse();
  expect(shown()).toBe(10);
});

it("goes back to the newest value that the cloud accepted, not to the first", () => {
  const { ledger, shown } = ledgerOf(10);
  const first = ledger.begin(ID, 20);
  const second = ledger.begin(ID, 30);
  // Accepting 20 makes it the value to return to, although 30 goes on showing because it is still
  // open.
  first.confirm();
  second.refuse();
  expect(shown()).toBe(20);
});

it("goes back to what the cloud announced meanwhile", () => {
  const { ledger, shown } = ledgerOf(10);
  const change = ledger.begin(ID, 20);
  ledger.announce(ID, 70);
  change.refuse();
  expect(shown()).toBe(70);
});

it("leaves a newer choice alone when an older one is refused", () => {
  const { ledger, shown } = ledgerOf(10);
  const first = ledger.begin(ID, 20);
  const second = ledger.begin(ID, 30);
  first.refuse();
  expect(shown()).toBe(30);
  second.confirm();
  expect(shown()).toBe(30);
});

it("shows an older change that was accepted after the newest was refused", () => {
  const { ledger, shown } = ledgerOf(10);
  const first = ledger.begin(ID, 20);
  // With 30 gone, the still unanswered 20 is the newest change and shows again even before it is
  // confirmed.
  ledger.begin(ID, 30).refuse();
  first.confirm();
  expect(shown()).toBe(20);
});

it("keeps the user's newer choice when the echo of his older one comes in", () => {
  const { ledger, shown } = ledgerOf(10);
  const first = ledger.begin(ID, 20);
  const second = ledger.begin(ID, 30);
  first.confirm();
  ledger.announce(ID, 20);
  expect(shown()).toBe(30);
  second.refuse();
  expect(shown()).toBe(20);
});

it("keeps the user's newer choice when his last one, long accepted, is announced late", () => {
  const { ledger, shown } = ledgerOf("off");
  ledger.begin(ID, "on").confirm();
  // Not sent yet, so the late "on" can't be told to be older than it. The open change shows all
  // the same, and "on" is merely kept to go back to.
  const second = ledger.begin(ID, "off");
  // Two listeners hear each event.
  for (const echo of ["on", "on"]) ledger.announce(ID, echo);
  expect(shown()).toBe("off");
  second.refuse();
  expect(shown()).toBe("on");
});

it("doesn't go back to an older choice of the user's that is announced after his newer one", () => {
  const { ledger, shown } = ledgerOf(10);
  ledger.begin(ID, 60).confirm();
  ledger.begin(ID, 80).confirm();
  ledger.announce(ID, 80);
  // The 60 was answered before the 80 was sent, and the 80 has been announced, so this echo is set
  // aside. Each change absorbs one echo, which is why the next 60 counts as somebody else's.
  ledger.announce(ID, 60);
  expect(shown()).toBe(80);
  // This time it was somebody else.
  ledger.announce(ID, 60);
  expect(shown()).toBe(60);
});

it("shows what somebody else has chosen as soon as nothing of the user's own is under way", () => {
  const { ledger, shown } = ledgerOf("off");
  const change = ledger.begin(ID, "on");
  // Without this the first "on" wouldn't be matched to the change, and confirming would then put
  // "on" over the newer "off".
  change.send();
  ledger.announce(ID, "on");
  ledger.announce(ID, "off");
  expect(shown()).toBe("on");
  change.confirm();
  expect(shown()).toBe("off");
});

it("keeps a choice that is on its way when a fresh record comes in, and returns to the record's value", () => {
  const { ledger, shown, replaceRecord } = ledgerOf(10);
  const change = ledger.begin(ID, 20);
  replaceRecord(50);
  ledger.recordReplaced();
  expect(shown()).toBe(20);
  change.refuse();
  expect(shown()).toBe(50);
});

it("keeps what was announced after a record was asked for, and only that", () => {
  jest.useFakeTimers({ now: 1000 });
  const { ledger, shown, replaceRecord } = ledgerOf(10);
  ledger.announce(ID, 20);
  replaceRecord(50);
  // The limit is inclusive: a word heard at 1000 outlives a record asked for at 1000, but not one
  // asked for at 1001.
  ledger.recordReplaced(1000);
  expect(shown()).toBe(20);
  replaceRecord(50);
  ledger.recordReplaced(1001);
  expect(shown()).toBe(50);
  jest.useRealTimers();
});
