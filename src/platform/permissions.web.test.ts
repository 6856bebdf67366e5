/*
 * Runs the browser's permission functions against a fake navigator whose state follows the user's
 * answer, and checks which of the app's outcomes comes back.
 */
import { checkPermission, requestPermission } from "./permissions";

type Answer = "allow" | "refuse" | "dismiss";

/** A browser whose user gives this answer when it asks for the microphone. */
function openBrowser(answer: Answer): void {
  let state: PermissionState = "prompt";
  const stop = jest.fn();
  Object.assign(navigator, {
    permissions: { query: async () => ({ state }) },
    mediaDevices: {
      getUserMedia: async () => {
        if (answer === "allow") state = "granted";
        if (answer === "refuse") state = "denied";
        // Refusing and dismissing reject alike, and only the state tells them apart.
        // requestPermission therefore looks it up again: "denied" becomes blocked, while "prompt"
        // stays denied and can be asked again.
        if (answer !== "allow") throw new DOMException("refused", "NotAllowedError");
        return { getTracks: () => [{ stop }] };
      },
    },
  });
}

test.each([
  ["allow", "granted"],
  ["refuse", "blocked"],
  ["dismiss", "denied"],
] as const)("a user who answers with %s has the microphone %s", async (answer, outcome) => {
  openBrowser(answer);
  await expect(checkPermission("android.permission.RECORD_AUDIO")).resolves.toBe("denied");
  await expect(requestPermission("android.permission.RECORD_AUDIO")).resolves.toBe(outcome);
});

test("what a browser lacks is unavailable, and saving a file needs no permission", async () => {
  // Both answers are settled before navigator is touched, so this test opens no browser.
  await expect(requestPermission("android.permission.BLUETOOTH_SCAN")).resolves.toBe("unavailable");
  await expect(requestPermission("android.permission.WRITE_EXTERNAL_STORAGE")).resolves.toBe("granted");
});
