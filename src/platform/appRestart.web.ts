export async function restartApp(): Promise<void> {
  window.location.reload();
}

/** What has opened a page is in its address, which forgets it. */
export const isRestarted = async (): Promise<boolean> => false;
