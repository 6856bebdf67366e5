import { compareStructural } from "mobx";

/** How long after its answer a change still waits for the cloud to announce it. */
const ECHO_MS = 10_000;

/** One change that the user already sees and that the cloud has yet to answer. */
export interface SettingChange {
  /** It is on its way. */
  send(): void;
  /** The cloud took it. */
  confirm(): void;
  /** The cloud refused it, or it was never sent. */
  refuse(): void;
}

/** A change of the user's own. The steps are counted over all settings of the ledger. */
interface OwnChange {
  readonly value: unknown;
  sentAt?: number;
  answeredAt?: number;
  /** In milliseconds since 1970. */
  answerTime?: number;
  /** The cloud has announced it. */
  isAnnounced: boolean;
  onAnnounced?: () => void;
}

interface Setting {
  /** What the cloud last confirmed or announced, while something else may be shown. */
  word: unknown;
  /** The event that last told of it. */
  source?: object;
  /** What a finger passes. */
  preview?: { readonly value: unknown };
  /** Oldest first, without the refused ones. */
  own: OwnChange[];
}

const isOpen = ({ answeredAt }: OwnChange) => answeredAt === undefined;

const isQuiet = ({ own, preview }: Setting) => !preview && !own.some(isOpen);

/**
 * Settings change on the screen first and in the cloud afterwards. While a change of the user's own is under way, the
 * newest of them shows; then whatever the cloud last accepted or announced.
 *
 * Announcements may come late, and over two channels. One that repeats a change of the user's own is older than what he
 * has changed since, and doesn't take the control out of his hand.
 */
export class SettingLedger {
  private readonly settings = new Map<string, Setting>();
  /** What the cloud confirmed or announced since the last record was asked for, and when. */
  private readonly words = new Map<string, { value: unknown; at: number }>();
  /** Until when the cloud may still announce a change that a newer record has made past. */
  private readonly stragglers = new Map<string, number>();
  private step = 0;

  constructor(
    private readonly read: (settingId: string) => unknown,
    private readonly show: (settingId: string, value: unknown) => void,
  ) {}

  /** `onAnnounced` hears that the cloud has made the change, which may be before its answer. */
  begin(settingId: string, value: unknown, onAnnounced?: () => void): SettingChange {
    const setting = this.open(settingId);
    const change: OwnChange = { value, isAnnounced: false, onAnnounced };
    setting.own = [...setting.own.filter(isRecent), change];
    setting.preview = undefined;
    this.draw(settingId, setting);

    const send = () => {
      this.step += 1;
      change.sentAt ??= this.step;
    };
    return {
      send,
      confirm: () => {
        if (!isOpen(change) || !setting.own.includes(change)) return;
        send();
        change.answeredAt = this.step;
        change.answerTime = Date.now();
        const newer = setting.own.slice(setting.own.indexOf(change) + 1);
        // What was announced after the change itself is newer than it.
        if (!change.isAnnounced && newer.every(isOpen)) this.note(settingId, setting, value);
        this.draw(settingId, setting);
      },
      refuse: () => {
        if (!isOpen(change) || !setting.own.includes(change)) return;
        setting.own = setting.own.filter((own) => own !== change);
        this.draw(settingId, setting);
      },
    };
  }

  /** Shows a value that a finger passes on its way to the one that is sent, until something newer is heard. */
  preview(settingId: string, value: unknown): void {
    const setting = this.open(settingId);
    setting.preview = { value };
    this.draw(settingId, setting);
  }

  endPreview(settingId: string): void {
    const setting = this.settings.get(settingId);
    if (!setting?.preview) return;
    setting.preview = undefined;
    this.draw(settingId, setting);
  }

  /** Whether a value shows that was neither sent nor contradicted. */
  isPreviewing(settingId: string): boolean {
    return this.settings.get(settingId)?.preview !== undefined;
  }

  /**
   * A value that holds already. Two listeners may hear of it from the same `source`.
   *
   * False when it looks like a late word of a change of the user's own, and was left aside for that. Somebody else may
   * have chosen the same value: only a fresh record can tell.
   */
  announce(settingId: string, value: unknown, source?: object): boolean {
    const setting = this.open(settingId);
    if (source && setting.source === source) return true;
    setting.source = source;
    const hasStragglers = (this.stragglers.get(settingId) ?? 0) > Date.now();
    if (isOutdated(setting.own, value, hasStragglers)) return false;
    if (!compareStructural(setting.word, value)) setting.preview = undefined;
    this.note(settingId, setting, value);
    this.draw(settingId, setting);
    return true;
  }

  accepted(settingId: string): unknown {
    return this.open(settingId).word;
  }

  /**
   * After the record was replaced by one that the cloud was asked for at `askedAt`: what was announced since, and what
   * the user has chosen, goes on showing.
   */
  recordReplaced(askedAt = Number.POSITIVE_INFINITY): void {
    for (const [settingId, setting] of this.settings) {
      const word = this.words.get(settingId);
      const isNewer = word !== undefined && word.at >= askedAt;
      const heard = isNewer ? word.value : this.read(settingId);
      if (!compareStructural(setting.word, heard)) setting.preview = undefined;
      setting.word = heard;
      const isNeeded = (own: OwnChange) => isOpen(own) || (own.answerTime ?? 0) >= askedAt;
      if (setting.own.some((own) => !isNeeded(own) && !own.isAnnounced))
        this.stragglers.set(settingId, Date.now() + ECHO_MS);
      setting.own = setting.own.filter(isNeeded);
      if (isNewer || setting.own.length > 0 || setting.preview) this.draw(settingId, setting);
      else this.settings.delete(settingId);
      if (!isNewer) this.words.delete(settingId);
    }
  }

  private open(settingId: string): Setting {
    const known = this.settings.get(settingId);
    if (known && !isQuiet(known)) return known;
    const setting = known ?? { word: undefined, own: [] };
    setting.word = this.read(settingId);
    this.settings.set(settingId, setting);
    return setting;
  }

  private note(settingId: string, setting: Setting, word: unknown): void {
    setting.word = word;
    this.words.set(settingId, { value: word, at: Date.now() });
  }

  private draw(settingId: string, { own, preview, word }: Setting): void {
    const newest = own.at(-1);
    const wanted = newest && isOpen(newest) ? newest.value : word;
    this.show(settingId, preview ? preview.value : wanted);
  }
}

const isRecent = (change: OwnChange) => isOpen(change) || Date.now() - (change.answerTime ?? 0) < ECHO_MS;

/** Whether the cloud tells of a change of the user's own that was answered before he sent a newer one. */
function isOutdated(own: readonly OwnChange[], value: unknown, hasStragglers: boolean): boolean {
  const alike = own.filter(
    (change) => change.sentAt !== undefined && isRecent(change) && compareStructural(change.value, value),
  );
  const echoed = alike.find(({ isAnnounced }) => !isAnnounced);
  if (!echoed) return false;
  echoed.isAnnounced = true;
  // Nobody can tell which of several it is.
  if (alike.length === 1 && !hasStragglers) echoed.onAnnounced?.();
  return alike.every(({ answeredAt = Number.POSITIVE_INFINITY }) =>
    own.some((change) => (change.sentAt ?? 0) > answeredAt && (change.isAnnounced || !isOpen(change))),
  );
}
