const REMEMBERED_MS = 10_000;

interface SettingHistoryEntry {
  settingId: string;
  value: unknown;
  /** In milliseconds since 1970. */
  time: number;
}

/** The changes that the cloud accepted in the last ten seconds. */
export default class SettingHistoryManager {
  private entries: SettingHistoryEntry[] = [];

  get history(): readonly SettingHistoryEntry[] {
    const oldest = Date.now() - REMEMBERED_MS;
    return this.entries.filter(({ time }) => time > oldest);
  }

  add(entry: SettingHistoryEntry): void {
    this.entries = [...this.history, entry];
  }

  /** Finds a colour with or without its "#". */
  hasEntry(settingId: string, value: unknown): SettingHistoryEntry | undefined {
    return this.history.find(
      (entry) => entry.settingId === settingId && (entry.value === value || entry.value === `#${value}`),
    );
  }
}
