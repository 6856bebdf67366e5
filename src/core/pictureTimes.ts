const known = new Map<string, Date>();

/** For a picture that comes with the app: no server knows when it was taken. */
export const setTimeTaken = (address: string, taken: Date): void => {
  known.set(address, taken);
};

/** When a picture was taken, in the words of whoever keeps it. */
export async function readTimeTaken(address: string): Promise<string | undefined> {
  const taken = known.get(address);
  if (taken) return taken.toISOString();
  const picture = await fetch(address);
  return picture.headers.get("Last-Modified") ?? undefined;
}
