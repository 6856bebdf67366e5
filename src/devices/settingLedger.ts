import { compareStructural } from "mobx";

/** One change that the user already sees and that the cloud has yet to answer. */
export interface SettingChange {
  /** The cloud took it. */
  confirm(): void;
  /** The cloud refused it, or it was never sent. */
  refuse(): void;
}

/** The changes of one setting from the first that waits until none does. */
interface Run {
  /** What the cloud last confirmed or announced: what a refused change returns to. */
  accepted: unknown;
  /** Numbers the changes. */
  newest: number;
  newestConfirmed: number;
  /** The newest change failed, so that the accepted value shows. */
  refused: boolean;
  /** The values of the changes, by number, without the refused ones. */
  readonly values: Map<number, unknown>;
  open: number;
}

/**
 * Settings change on the screen first and in the cloud afterwards. The ledger knows what the cloud last accepted of
 * every setting that is on its way, so that a refusal shows that value again, unless the user has chosen anew since.
 *
 * A single device sends each of its changes itself; a group begins one change on each member
 * (`device.beginChange`) and settles them by the one answer that it gets.
 */
export class SettingLedger {
  private readonly runs = new Map<string, Run>();
  /** The values that the cloud confirmed or announced since the last record was asked for, and when. */
  private readonly settled = new Map<string, { value: unknown; at: number }>();
  /** What held before the previews of a setting began. */
  private readonly beforePreview = new Map<string, unknown>();

  constructor(
    private readonly read: (settingId: string) => unknown,
    private readonly show: (settingId: string, value: unknown) => void,
  ) {}

  begin(settingId: string, value: unknown): SettingChange {
    const run = this.runs.get(settingId) ?? this.startRun(settingId);
    run.newest += 1;
    run.open += 1;
    run.refused = false;
    const number = run.newest;
    run.values.set(number, value);
    this.show(settingId, value);

    let settled = false;
    const settle = (confirmed: boolean) => {
      if (settled) return;
      settled = true;
      if (confirmed && number > run.newestConfirmed) {
        run.newestConfirmed = number;
        run.accepted = value;
        this.settled.set(settingId, { value, at: Date.now() });
        if (this.beforePreview.has(settingId)) this.beforePreview.set(settingId, value);
      }
      if (!confirmed) run.values.delete(number);
      if (!confirmed && number === run.newest) run.refused = true;
      if (run.refused) this.show(settingId, run.accepted);
      run.open -= 1;
      if (run.open === 0) this.runs.delete(settingId);
    };
    return { confirm: () => settle(true), refuse: () => settle(false) };
  }

  private startRun(settingId: string): Run {
    const accepted = this.accepted(settingId);
    this.beforePreview.delete(settingId);
    const run: Run = {
      accepted,
      newest: 0,
      newestConfirmed: 0,
      refused: false,
      values: new Map(),
      open: 0,
    };
    this.runs.set(settingId, run);
    return run;
  }

  /** Shows a value that a finger passes on its way to the one that is sent. A refusal goes back behind all of them. */
  preview(settingId: string, value: unknown): void {
    this.beforePreview.set(settingId, this.accepted(settingId));
    this.show(settingId, value);
  }

  /** A value that holds already: the cloud told of it, or it concerns this phone alone. */
  announce(settingId: string, value: unknown): void {
    this.beforePreview.delete(settingId);
    this.settled.set(settingId, { value, at: Date.now() });
    const run = this.runs.get(settingId);
    if (run) {
      const isNews = !compareStructural(value, run.accepted) && !isEcho(run, value);
      run.accepted = value;
      // The late word of an older change of ours would take the control out of the user's hand.
      if (!run.refused && !isNews) return;
    }
    this.show(settingId, value);
  }

  accepted(settingId: string): unknown {
    const run = this.runs.get(settingId);
    if (run) return run.accepted;
    return this.beforePreview.has(settingId) ? this.beforePreview.get(settingId) : this.read(settingId);
  }

  /**
   * After the record was replaced by one that the cloud was asked for at `askedAt`: what was announced since, and what
   * the user has chosen, goes on showing.
   */
  recordReplaced(askedAt = Number.POSITIVE_INFINITY): void {
    this.beforePreview.clear();
    for (const [settingId, { value, at }] of this.settled) {
      if (at < askedAt) this.settled.delete(settingId);
      else this.show(settingId, value);
    }
    for (const [settingId, run] of this.runs) {
      run.accepted = this.read(settingId);
      if (!run.refused) this.show(settingId, run.values.get(run.newest));
    }
  }
}

function isEcho({ values, newest }: Run, value: unknown): boolean {
  for (const [number, sent] of values) {
    if (number < newest && compareStructural(sent, value)) return true;
  }
  return false;
}
