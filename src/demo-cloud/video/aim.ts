/** How far a camera has turned: from -1 at the left or lower end to 1 at the right or upper one. */
export interface Aim {
  x: number;
  y: number;
}

type Direction = "up" | "right" | "down" | "left";

const ways: Record<Direction, Aim> = {
  up: { x: 0, y: 1 },
  right: { x: 1, y: 0 },
  down: { x: 0, y: -1 },
  left: { x: -1, y: 0 },
};

const isDirection = (text: string): text is Direction => Object.hasOwn(ways, text);
const withinReach = (value: number) => Math.max(-1, Math.min(1, value));

/** Of the way from the middle to an end, in a second. */
const SPEED = 0.45;
const STEP = 0.25;
const STEP_MS = 400;

interface Move {
  from: Aim;
  by: Aim;
  startedAt: number;
  lastsMs: number;
}

/** The motor of a camera that can turn. Where it looks follows from the clock, so that nothing has to run meanwhile. */
export class PanTilt {
  private move: Move = { from: { x: 0, y: 0 }, by: { x: 0, y: 0 }, startedAt: 0, lastsMs: 0 };

  get aim(): Aim {
    const { from, by, startedAt, lastsMs } = this.move;
    const seconds = Math.min(Date.now() - startedAt, lastsMs) / 1000;
    return { x: withinReach(from.x + by.x * seconds), y: withinReach(from.y + by.y * seconds) };
  }

  /** Turns until told otherwise; every word but a direction or "home" stops it. */
  turn(direction: string): void {
    if (direction === "home") this.goHome();
    else if (isDirection(direction)) this.start(ways[direction], SPEED, Number.POSITIVE_INFINITY);
    else this.start({ x: 0, y: 0 }, 0, 0);
  }

  step(direction: string): void {
    if (direction === "home") this.goHome();
    else if (isDirection(direction)) this.start(ways[direction], STEP / (STEP_MS / 1000), STEP_MS);
  }

  private goHome(): void {
    const { x, y } = this.aim;
    this.start({ x: -x, y: -y }, 1, 1000);
  }

  private start(way: Aim, speed: number, lastsMs: number): void {
    this.move = {
      from: this.aim,
      by: { x: way.x * speed, y: way.y * speed },
      startedAt: Date.now(),
      lastsMs,
    };
  }
}
