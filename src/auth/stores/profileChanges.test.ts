/*
 * Plays name changes against the demo cloud on a fake clock, with answers three seconds late, and
 * checks what name is left. Each case lists by second what the user, another phone or the cloud
 * does; after thirty seconds the cloud and the store must both have the name in "ends". The steps
 * don't wait for the changes they start, so changes overlap as they would under a quick thumb.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { startSignInLayer } from "@tests/support/signInLayer";
import { isCancelledError } from "@/common/deferred";
import { introduceCustomer } from "@/core/sdk/truth";
import { demoInternals } from "@/demo-cloud";

type Layer = ReturnType<typeof startSignInLayer>;

interface Case {
  /** What happens at each second. The newest name is asked for until the third, and a first change sent until the sixth. */
  steps: Record<
    number,
    (layer: Layer, choose: (half: { firstName?: string; lastName?: string }) => void) => void
  >;
  ends: string;
  /** How many failures the user hears of. */
  told?: number;
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const refuse = ({ cloud }: Layer) => cloud.refuse("updatePersonalDetails");

it.each<[string, Case]>([
  [
    "corrects his name while it is sent",
    {
      steps: {
        0: (_layer, choose) => choose({ firstName: "Sam" }),
        4: (_layer, choose) => choose({ firstName: "Alex", lastName: "Morgane" }),
      },
      ends: "Alex Morgane",
    },
  ],
  [
    "takes his old name back while the new one is sent",
    {
      steps: {
        0: (_layer, choose) => choose({ firstName: "Sam" }),
        // The cloud still has Alex as its saved name here, yet Alex counts as a change, because it
        // is compared with the Sam on the screen.
        4: (_layer, choose) => choose({ firstName: "Alex" }),
      },
      ends: "Alex Morgan",
    },
  ],
  [
    "changes the other half, and the first is refused",
    {
      steps: {
        0: (layer, choose) => {
          refuse(layer);
          choose({ firstName: "Sam" });
        },
        // The refusal arrives at 6, when a newer change is waiting. Sam therefore stays in the
        // list and goes out with Morgane, and the user hears of no failure.
        4: (_layer, choose) => choose({ lastName: "Morgane" }),
      },
      ends: "Sam Morgane",
    },
  ],
  [
    "changes the other half, which is refused",
    {
      steps: {
        0: (_layer, choose) => choose({ firstName: "Sam" }),
        4: (_layer, choose) => choose({ lastName: "Morgane" }),
        7: refuse,
      },
      ends: "Sam Morgan",
      told: 1,
    },
  ],
  [
    "changes his first name twice, and another phone the last",
    {
      steps: {
        0: (_layer, choose) => choose({ firstName: "Sam" }),
        1: ({ cloud }) => Object.assign(cloud.customer, { lastName: "Reyes" }),
        // Sam is never sent: at 3 his turn finds Eve chosen since. Eve was typed beside Morgan,
        // but only the first name differs from what was shown, so Reyes stays.
        2: (_layer, choose) => choose({ firstName: "Eve" }),
      },
      ends: "Eve Reyes",
    },
  ],
  [
    "corrects a name whose answer gets lost, and his session is renewed",
    {
      steps: {
        0: ({ cloud }, choose) => {
          cloud.loseAnswer("updatePersonalDetails");
          choose({ firstName: "Sam" });
        },
        2: ({ authenticationStore: store }) =>
          void store.authenticateByToken("halvo", store.profile?.lrToken ?? ""),
        7: (_layer, choose) => choose({ firstName: "Alex" }),
      },
      ends: "Alex Morgan",
    },
  ],
  [
    "changes the other half after his session was renewed",
    {
      steps: {
        0: (_layer, choose) => choose({ firstName: "Sam" }),
        1: ({ authenticationStore: store }) =>
          void store.authenticateByToken("halvo", store.profile?.lrToken ?? ""),
        // The renewal asked for at 1 brings the name Alex. Had it replaced Sam on the screen, this
        // step would send Alex along as if the user wanted him back.
        5: (_layer, choose) => choose({ lastName: "Morgane" }),
      },
      ends: "Sam Morgane",
    },
  ],
  [
    "changes it while whoever signs people in is busy",
    {
      steps: {
        0: ({ cloud }, choose) => {
          // Status 503 is the one failure of the profile read that updatePersonalDetails lets
          // pass, so Sam is sent without a fresh profile.
          for (let question = 0; question < 2; question += 1)
            cloud.refuse("authenticateByToken", { status: 503 });
          choose({ firstName: "Sam" });
        },
      },
      ends: "Sam Morgan",
    },
  ],
])("on a slow network, a user %s", async (_what, { steps, ends, told = 0 }) => {
  const layer = startSignInLayer({ customer: { firstName: "Alex", lastName: "Morgan" } });
  const { authenticationStore: store, cloud, signIn } = layer;
  const signedIn = signIn();
  // The clock is fake, so it has to be run before the sign-in is awaited; nothing else would move
  // it on.
  await jest.runAllTimersAsync();
  await signedIn;
  const { accountId, email } = cloud.customer;
  introduceCustomer({ accountId, email, brand: "halvo", readProfile: store.readProfile });

  // Set only after the sign-in, so that second 0 of the steps is the start of the slow network.
  demoInternals.conditions.latencyMs = 3_000;
  const failures: unknown[] = [];
  for (let second = 0; second < 30; second += 1) {
    steps[second]?.(layer, (half) => {
      const { firstName = "", lastName = "" } = store.profile ?? {};
      const names = { firstName, lastName, ...half };
      store.updatePersonalDetails(names).catch((error: unknown) => failures.push(error));
      // No time has passed yet: a flow runs synchronously up to its first yield, and the new name
      // must show by then.
      expect(store.fullName).toBe(`${names.firstName} ${names.lastName}`);
    });
    await jest.advanceTimersByTimeAsync(1_000);
  }
  takeComplaints();
  expect(`${cloud.customer.firstName} ${cloud.customer.lastName}`).toBe(ends);
  expect(store.fullName).toBe(ends);
  // A change that gave way to a newer one rejects with a CancelledError, which isn't a failure to
  // tell the user.
  expect(failures.filter((error) => !isCancelledError(error))).toHaveLength(told);
});
