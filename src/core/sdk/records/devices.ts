/**
 * A device, a product's document or a settings schema as the cloud writes it. Firmware differs in how it writes numbers
 * and switches, so the devices store brings these records into shape before it reads them.
 */
export type LooseRecord = Record<string, unknown>;

export interface DocumentsAnswer<Document = LooseRecord> {
  docs: Document[];
}

export interface FoundDocumentsAnswer extends DocumentsAnswer {
  /** How many documents there are; 0 when the cloud has none for the product. */
  found: number;
}

interface TimerCommand {
  /** The setting that the timer changes when it runs out. */
  name: string;
  value: string | number | boolean;
}

export interface TimerRequest {
  /** "timer", or "timer_" and the number of the outlet. */
  timerId: string;
  /** In whole minutes. */
  duration: number;
  createTime: string;
  command: TimerCommand;
}

export interface TimersRequest {
  timers: TimerRequest[];
}

/** Without an id the cloud did not do what it was asked. */
export interface IdAnswer {
  id?: string;
}

interface GroupTimerRecord {
  id: string;
  createdAt: string;
  /** In seconds. */
  duration: number;
  command: { name: string; value: string };
}

export interface GroupRecord {
  _id: string;
  name: string;
  /** A device type followed by "_group". */
  type: string;
  accountId: string;
  /** The members' object ids. */
  devices: string[];
  timers: GroupTimerRecord[];
}

export interface GroupTypesDocument {
  groups: LooseRecord[];
  config?: { displayTimer?: boolean };
}

export interface GroupSettingRequest {
  settingId: string;
  /** JSON text. */
  value: string;
}

export interface GroupSettingAnswer {
  /** Object ids of the members that refused; absent when all obeyed. */
  failedDeviceIds?: string[];
}
