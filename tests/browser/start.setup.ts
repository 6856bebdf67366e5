import { test as setup } from "@playwright/test";
import { collectComplaints, signIn } from "./support";

// If this fails, each of the others would wait for it in vain. So it takes little time to say so.
setup.describe.configure({ retries: 1, timeout: 60_000 });

setup("the app starts and lets its user in", async ({ page }) => {
  const complaints = collectComplaints(page);
  await signIn(page).catch((error: Error) => {
    throw new Error([error.message, ...complaints].join("\n"));
  });
});
