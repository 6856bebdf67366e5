/*
 * A setting id is the dotted path of a field in its device's record: "light.brightness", "switches.1.state".
 * Ids also come from outside, with live events and product documents.
 */

const FORBIDDEN = new Set(["__proto__", "prototype", "constructor"]);

export function isSettingId(id: string): boolean {
  return id !== "" && !id.split(".").some((part) => FORBIDDEN.has(part));
}

const isObject = (value: unknown): value is object => typeof value === "object" && value !== null;

/** Undefined when the path leads nowhere. */
export function getSetting(record: object, settingId: string): unknown {
  if (!isSettingId(settingId)) return undefined;
  let value: unknown = record;
  for (const part of settingId.split(".")) {
    if (!isObject(value)) return undefined;
    value = Reflect.get(value, part);
  }
  return value;
}

/**
 * The record's field that holds the setting, with the new value in it; everything on the way is copied,
 * so that nobody's record changes under his hands.
 */
export function changedField(record: object, settingId: string, value: unknown): Record<string, unknown> {
  const [field = "", ...path] = settingId.split(".");
  return { [field]: withValue(Reflect.get(record, field), path, value) };
}

function withValue(target: unknown, [part, ...rest]: string[], value: unknown): unknown {
  if (part === undefined) return value;
  if (Array.isArray(target)) {
    const index = Number(part);
    // A gap in the list would trip whoever walks through it.
    if (!Number.isInteger(index) || index < 0 || index > target.length) return target;
    const list: unknown[] = [...target];
    list[index] = withValue(list[index], rest, value);
    return list;
  }
  const inner = isObject(target) ? Reflect.get(target, part) : undefined;
  return { ...(isObject(target) ? target : undefined), [part]: withValue(inner, rest, value) };
}

/** What a device's row in the cloud's list says of a setting: outlets keep theirs in the list of `switches`. */
export function heldSetting(record: object, settingId: string): unknown {
  const [isOutlet, index = "0"] = /^powerStateOn(?:-(\d+))?$/.exec(settingId) ?? [];
  const switches = isOutlet ? getSetting(record, "switches") : undefined;
  const number = String(Number(index) + 1);
  const outlet = Array.isArray(switches)
    ? switches.find((candidate) => isObject(candidate) && Reflect.get(candidate, "id") === number)
    : undefined;
  return outlet ? getSetting(outlet, "state") : getSetting(record, settingId);
}

/** Each device keeps to types of its own: true, 1 and "1" are the same to it, and so are "#FF8800" and "0xff8800". */
export function isSameSetting(one: unknown, other: unknown): boolean {
  if (isObject(one) && isObject(other)) {
    const names = Object.keys(one);
    return (
      names.length === Object.keys(other).length &&
      names.every((name) => isSameSetting(Reflect.get(one, name), Reflect.get(other, name)))
    );
  }
  return plain(one) === plain(other);
}

/** The mode to which lights change by themselves with the value that they get. */
const MODES = { "light.color": "colour", "light.colorTemp": "white", "light.scene": "scene" } as const;

export const modeThatFollows = (settingId: string, value: unknown) =>
  value === "none" ? undefined : Object.entries(MODES).find(([id]) => id === settingId)?.[1];

/** Whether a device's row in the cloud's list is as a change of this setting would leave it. */
export function hasTaken(record: object, settingId: string, value: unknown): boolean {
  const mode = modeThatFollows(settingId, value);
  const held = getSetting(record, "light.mode");
  return isSameSetting(heldSetting(record, settingId), value) && (!mode || !held || held === mode);
}

const plain = (value: unknown): string => {
  const text = String(value).trim().toLowerCase();
  if (text === "true") return "1";
  if (text === "false") return "0";
  return text.replace(/^(#|0x)(?=[0-9a-f]{6}$)/, "");
};
