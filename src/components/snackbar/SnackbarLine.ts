import { SnackbarDuration, type SnackbarProps } from "./snackbarProps";

/** The card is coming in; its time begins when it is there. */
export const SHOW_TIME = 200;
/** Whoever touches a card gets this long to press its button. */
const TOUCHED_TIME = 2000;

interface Place {
  /** Of the component that placed the message. Its next message takes the same card. */
  owner: string;
  props: SnackbarProps;
  /** False while another screen covers the owner's. */
  isInSight: boolean;
}

export interface Message extends Place {
  readonly clock: Clock;
}

/** Runs down once, with pauses. */
class Clock {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private startedAt = 0;
  isHeld = false;

  constructor(
    private left: number,
    private readonly onEnd: () => void,
  ) {}

  run(): void {
    if (this.isHeld || this.timer !== undefined || !Number.isFinite(this.left)) return;
    this.startedAt = Date.now();
    this.timer = setTimeout(() => {
      this.left = Number.POSITIVE_INFINITY;
      this.onEnd();
    }, this.left);
  }

  pause(): void {
    if (this.timer === undefined) return;
    clearTimeout(this.timer);
    this.timer = undefined;
    this.left -= Date.now() - this.startedAt;
  }

  prolong(atLeast: number): void {
    this.pause();
    this.left = Math.max(this.left, atLeast);
  }
}

const durationOf = ({ duration = SnackbarDuration.MEDIUM }: SnackbarProps) => Math.abs(duration);
const isLasting = ({ props }: Message) => durationOf(props) > SnackbarDuration.LONG;

/**
 * Decides which message shows. The newest does; what it covers comes back for the time that it has left. What stays for
 * long, or until it is closed, gives way to everything else. Out of sight a message's time goes on, because its end may
 * carry out what the user could have undone.
 */
export class SnackbarLine {
  private messages: readonly Message[] = [];
  private readonly listeners = new Set<() => void>();
  private shown: Message | undefined;

  readonly getShown = (): Message | undefined => this.shown;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  add(place: Place): void {
    const clock = new Clock(SHOW_TIME + durationOf(place.props), () => this.end(place.owner));
    this.change([...this.without(place.owner), { ...place, clock }]);
  }

  /** The same message with what its owner hands over now. */
  update({ owner, props, isInSight }: Place): void {
    this.change(
      this.messages.map((message) => (message.owner === owner ? { ...message, props, isInSight } : message)),
    );
  }

  remove(owner: string): void {
    this.change(this.without(owner));
  }

  keepForTouch({ clock }: Message): void {
    clock.prolong(TOUCHED_TIME);
    this.keepTime();
  }

  /** Whoever is on its button with the keyboard has all the time he wants. Returns what lets it run down again. */
  hold({ clock }: Message): () => void {
    clock.pause();
    clock.isHeld = true;
    return () => {
      clock.isHeld = false;
      clock.prolong(TOUCHED_TIME);
      this.keepTime();
    };
  }

  private without(owner: string): readonly Message[] {
    this.messages.find((message) => message.owner === owner)?.clock.pause();
    return this.messages.filter((message) => message.owner !== owner);
  }

  /** An owner who wants to know hides the message himself. */
  private end(owner: string): void {
    const onDismiss = this.messages.find((message) => message.owner === owner)?.props.onDismiss;
    if (onDismiss) onDismiss();
    else this.remove(owner);
  }

  private change(messages: readonly Message[]): void {
    this.messages = messages;
    const inSight = messages.filter((message) => message.isInSight);
    this.shown = inSight.findLast((message) => !isLasting(message)) ?? inSight.at(-1);
    this.keepTime();
    for (const listener of this.listeners) listener();
  }

  private keepTime(): void {
    for (const message of this.messages) {
      if (message === this.shown || !message.isInSight) message.clock.run();
      else message.clock.pause();
    }
  }
}
