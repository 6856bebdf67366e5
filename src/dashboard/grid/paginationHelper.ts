/** How near the pointer is to the left or right edge when it asks for the next page, in pixels. */
const EDGE = 50;
/** How long it rests there first. */
const DWELL = 300;

type ChangePageHandler = (toNext: boolean) => boolean;

/** Turns the pages while a tile is held at the edge of the grid. */
export class PaginationHelper {
  private enabled = true;
  private lastX = -1;
  private lastContainerW = -1;
  private lastReenableAfterDelay = 1500;
  private delayTimeout: ReturnType<typeof setTimeout> | undefined;
  private reenableTimeout: ReturnType<typeof setTimeout> | undefined;
  private onChangePage: ChangePageHandler = () => false;

  /** The handler answers whether it has taken care of the request. */
  setChangePageHandler(handler: ChangePageHandler): void {
    this.onChangePage = handler;
  }

  /** Follows the pointer; a negative `x` says that it is gone. */
  handleDrag(x: number, containerWidth: number): void {
    clearTimeout(this.delayTimeout);
    this.lastX = x;
    this.lastContainerW = containerWidth;
    if (!this.enabled || x < 0) return;
    if (x < EDGE) this.wait(DWELL, () => this.handleChangePage(false));
    else if (x > containerWidth - EDGE) this.wait(DWELL, () => this.handleChangePage(true));
  }

  handleChangePage(toNext: boolean): void {
    const { lastX, lastContainerW } = this;
    if (!this.onChangePage(toNext)) return;
    this.wait(this.lastReenableAfterDelay, () => this.handleDrag(lastX, lastContainerW));
  }

  /** Switched off with a delay, it comes back by itself. */
  setEnabled(enabled: boolean, delay?: number): void {
    clearTimeout(this.reenableTimeout);
    this.enabled = enabled;
    if (enabled || delay === undefined) return;
    this.lastReenableAfterDelay = delay;
    this.reenableTimeout = setTimeout(() => {
      this.enabled = true;
    }, delay);
  }

  dispose(): void {
    clearTimeout(this.delayTimeout);
    clearTimeout(this.reenableTimeout);
  }

  /** The next movement ends the wait. */
  private wait(delay: number, then: () => void): void {
    clearTimeout(this.delayTimeout);
    this.delayTimeout = setTimeout(then, delay);
  }
}
