const MINUTES = 60;

/** Zones as devices write them, with their hours east of GMT in January and in July. */
const zones: readonly (readonly [name: string, january: number, july: number])[] = [
  ["EST5EDT", -5, -4],
  ["CST6CDT", -6, -5],
  ["MST7MDT", -7, -6],
  ["PST8PDT", -8, -7],
  ["AKST9AKDT", -9, -8],
  ["HST", -10, -10],
  ["PRT4", -4, -4],
  ["GMT0BST", 0, 1],
  ["CET-1CEST", 1, 2],
  ["EET-2EEST", 2, 3],
  ["AWST-8", 8, 8],
  ["ACST-9:30ACDT", 10.5, 9.5],
  ["AEST-10AEDT", 11, 10],
];

export const deviceZones: readonly string[] = zones.map(([name]) => name);

/** The one whose clocks show the phone's time all year. */
export function findDeviceZone(): string | undefined {
  const year = new Date().getFullYear();
  const [january, july] = [0, 6].map((month) => -new Date(year, month, 1).getTimezoneOffset() / MINUTES);
  return zones.find((zone) => zone[1] === january && zone[2] === july)?.[0];
}
