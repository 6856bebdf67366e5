const KEY = "browserId";

/** A browser has no id, so it gets one that stays as long as its storage. */
export async function getPhoneId(): Promise<string> {
  const known = localStorage.getItem(KEY);
  if (known) return known;
  const id = crypto.randomUUID?.() ?? `${Date.now()}-${Math.random()}`;
  localStorage.setItem(KEY, id);
  return id;
}
