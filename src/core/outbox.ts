import { Deferred, isCancelledError } from "@/common/deferred";
import { keepBeforeLeaving } from "@/common/session";
import { isAway } from "@/platform/leaving";

/** A control that moves rests for so long before its value is sent. */
export const UPDATE_DEBOUNCE_DELAY_MS = 400;

/**
 * After this a change goes out although the one before it has no answer yet. No connection is kept open for longer: what
 * was under way then has arrived or never will, and can't undo the change.
 */
const PATIENCE_MS = 60_000;

/**
 * What a device keeps as one state, a setting or the whole look of a lamp, with the changes of it that the cloud has yet
 * to answer, oldest first.
 */
export type Lane = Set<Pick<Delivery, "giveWayTo" | "proceed">>;

/** What the user wants of the cloud. The screen shows it already. */
interface Wish<Answer> {
  send(): Promise<Answer>;
  /** It will not be sent: the screen shows what held before. */
  takeBack(): void;
}

/**
 * The way of a wish to the cloud. The cloud ends with the last that it hears, so that each goes out when the cloud has
 * answered those before it in its lanes, or told of them.
 */
class Delivery<Answer = unknown> {
  readonly answer = new Deferred<Answer>();
  private state: "resting" | "ready" | "gone" = "resting";
  private isReplaced = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly lanes: readonly Lane[],
    private readonly wish: Wish<Answer>,
    private readonly isForgotten: boolean,
  ) {
    for (const earlier of new Set(lanes.flatMap((lane) => [...lane]))) earlier.giveWayTo(lanes);
    for (const lane of lanes) lane.add(this);
  }

  /** A newer wish for the same replaces this one; one for a part of it lets the rest go first. */
  giveWayTo(newer: readonly Lane[]): void {
    if (!this.lanes.every((lane) => newer.includes(lane))) {
      if (this.state === "resting") this.getReady();
      return;
    }
    this.isReplaced = true;
    if (this.state !== "gone") this.withdraw();
    else if (this.isForgotten) this.answer.cancel();
  }

  rest(): void {
    this.timer = setTimeout(() => this.getReady(), UPDATE_DEBOUNCE_DELAY_MS);
  }

  getReady(): void {
    clearTimeout(this.timer);
    this.state = "ready";
    this.timer = setTimeout(() => this.send(), PATIENCE_MS);
    this.proceed();
  }

  proceed(): void {
    const isNext = this.lanes.every(([first]) => first === this);
    if (this.state === "ready" && isNext) this.send();
  }

  send(): void {
    if (this.state === "gone") return;
    clearTimeout(this.timer);
    this.state = "gone";
    this.wish.send().then(
      (answer) => {
        this.leave();
        this.answer.resolve(answer);
      },
      (error) => {
        this.leave();
        if (this.isReplaced || isCancelledError(error)) this.answer.cancel();
        else this.answer.reject(error);
      },
    );
  }

  /** The cloud has done it: what comes next needn't wait for the answer. */
  letPass(): void {
    if (this.state === "gone") this.leave();
  }

  withdraw(): void {
    if (this.state === "gone") return;
    clearTimeout(this.timer);
    this.state = "gone";
    this.answer.cancel();
    this.wish.takeBack();
    this.leave();
  }

  private leave(): void {
    for (const lane of this.lanes) lane.delete(this);
    for (const [next] of this.lanes) next?.proceed();
  }
}

/**
 * What a device or a group has yet to tell the cloud. The promises reject with a cancellation, to keep silent about, when
 * a newer wish replaced theirs: before it was sent, or when it was refused afterwards.
 */
export class Outbox {
  private readonly deliveries = new Set<Pick<Delivery, "send" | "withdraw">>();
  private isClosed = false;

  /** With `forgetsReplaced` a caller hears no more of a wish that was replaced on its way, whatever becomes of it. */
  constructor(private readonly forgetsReplaced = false) {}

  /**
   * `begin` shows the wish, and calls back when the cloud tells that it is done, which may be before its answer. One that
   * `rests` is only sent when no other follows soon, as for controls that move.
   */
  post<Answer>(
    lanes: readonly Lane[],
    begin: (onDone: () => void) => Wish<Answer>,
    rests = false,
  ): Promise<Answer> {
    if (this.isClosed) {
      const never = new Deferred<Answer>();
      never.cancel();
      return never.promise;
    }
    const wish = begin(() => delivery.letPass());
    const delivery = new Delivery(lanes, wish, this.forgetsReplaced);
    this.deliveries.add(delivery);
    const end = keepBeforeLeaving(() => {
      delivery.send();
      return delivery.answer.promise.catch(() => undefined);
    });
    const forget = () => {
      this.deliveries.delete(delivery);
      end();
    };
    delivery.answer.promise.then(forget, forget);
    // A phone that has put the app away may have stopped its clock.
    if (isAway()) delivery.send();
    else if (rests) delivery.rest();
    else delivery.getReady();
    return delivery.answer.promise;
  }

  /** Nothing is sent any more, whatever closing pages still ask for. */
  close(): void {
    this.isClosed = true;
    for (const delivery of this.deliveries) delivery.withdraw();
  }
}
