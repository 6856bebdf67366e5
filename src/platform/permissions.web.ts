import type { PermissionId, PermissionOutcome } from "./permissions";

export type { PermissionId, PermissionOutcome };

export const MICROPHONE_PERMISSION: PermissionId = "android.permission.RECORD_AUDIO";

interface BrowserPermission {
  /** What the browser calls it when asked for the current state. */
  name: PermissionName;
  /** Makes the browser ask the user; rejects when he refuses. */
  ask: () => Promise<unknown>;
}

const askForMedia = (constraints: MediaStreamConstraints) => async () => {
  const stream = await navigator.mediaDevices.getUserMedia(constraints);
  // Only the permission was wanted; an open stream would keep the recording light on.
  for (const track of stream.getTracks()) track.stop();
};

const askForLocation = () =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject);
  });

/** A browser goes by Android's names. What is missing here, it does not have. */
const browserPermissions: Partial<Record<PermissionId, BrowserPermission>> = {
  "android.permission.CAMERA": { name: "camera", ask: askForMedia({ video: true }) },
  "android.permission.RECORD_AUDIO": { name: "microphone", ask: askForMedia({ audio: true }) },
  "android.permission.ACCESS_FINE_LOCATION": { name: "geolocation", ask: askForLocation },
};

const outcomes: Record<PermissionState, PermissionOutcome> = {
  granted: "granted",
  prompt: "denied",
  denied: "blocked",
};

export async function checkPermission(id: PermissionId): Promise<PermissionOutcome> {
  // Saving a file to the downloads folder needs no permission.
  if (id === "android.permission.WRITE_EXTERNAL_STORAGE") return "granted";
  const permission = browserPermissions[id];
  if (!permission) return "unavailable";
  try {
    return outcomes[(await navigator.permissions.query({ name: permission.name })).state];
  } catch {
    // Some browsers don't tell before they are asked.
    return "denied";
  }
}

export async function requestPermission(id: PermissionId): Promise<PermissionOutcome> {
  const current = await checkPermission(id);
  const permission = browserPermissions[id];
  if (current !== "denied" || !permission) return current;
  try {
    await permission.ask();
    return "granted";
  } catch {
    return checkPermission(id);
  }
}

export const checkPermissions = (ids: PermissionId[]) => each(ids, checkPermission);
export const requestPermissions = (ids: PermissionId[]) => each(ids, requestPermission);

/** One after another: a browser shows one question at a time. */
async function each(ids: PermissionId[], answer: (id: PermissionId) => Promise<PermissionOutcome>) {
  const answers: Record<string, PermissionOutcome> = {};
  for (const id of ids) answers[id] = await answer(id);
  return answers;
}
