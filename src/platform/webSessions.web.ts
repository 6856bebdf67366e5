/** They belong to the browser, as those of its other tabs. */
export async function endWebSessions(): Promise<void> {}
