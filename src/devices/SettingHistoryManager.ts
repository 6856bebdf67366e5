const REMEMBERED_MS = 10_000;

export interface SettingHistoryEntry {
  settingId: string;
  value: unknown;
  /** In milliseconds since 1970. */
  time: number;
}

/** The changes that the cloud accepted in the last ten seconds. */
export default class SettingHistoryManager {
  history: SettingHistoryEntry[] = [];

  add(entry: SettingHistoryEntry): void {
    this.history.push(entry);
    setTimeout(() => {
      this.history = this.history.filter((other) => other !== entry);
    }, REMEMBERED_MS);
  }

  /** Finds a colour with or without its "#". */
  hasEntry(settingId: string, value: unknown): SettingHistoryEntry | undefined {
    return this.history.find(
      (entry) => entry.settingId === settingId && (entry.value === value || entry.value === `#${value}`),
    );
  }
}
