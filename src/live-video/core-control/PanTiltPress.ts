import { PTZDirection } from "@/devices/enums";

interface CameraMotor {
  /** Turns until it is told to stop. */
  turn: (direction: PTZDirection) => void;
  /** Turns a little, and stops by itself. */
  step?: (direction: PTZDirection) => void;
}

/** A longer press turns the camera for as long as it lasts; a shorter one is a step. */
const HOLD_MS = 500;
const STEP_PAUSE_MS = 250;
/** Cameras that know no steps turn at least as long, so that a short press moves them at all. */
const SHORTEST_TURN_MS = 300;

/** What presses on the pan-tilt pad make of a camera's motor. Each turn that begins is stopped, once. */
export class PanTiltPress {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private pressedAt = 0;
  private steppedAt = Number.NEGATIVE_INFINITY;
  private direction: PTZDirection = PTZDirection.STOP;
  private isTurning = false;

  constructor(
    private readonly motor: CameraMotor,
    private readonly knowsSteps: () => boolean,
  ) {}

  press(direction: PTZDirection): void {
    this.stop();
    this.direction = direction;
    this.pressedAt = performance.now();
    if (this.knowsSteps()) this.timer = setTimeout(() => this.turn(), HOLD_MS);
    else this.turn();
  }

  release(): void {
    if (!this.isTurning) {
      clearTimeout(this.timer);
      this.step();
      return;
    }
    const wait = this.knowsSteps() ? 0 : this.pressedAt + SHORTEST_TURN_MS - performance.now();
    if (wait > 0) this.timer = setTimeout(() => this.stop(), wait);
    else this.stop();
  }

  private turn(): void {
    this.isTurning = true;
    this.motor.turn(this.direction);
  }

  private step(): void {
    const now = performance.now();
    if (now - this.steppedAt < STEP_PAUSE_MS) return;
    this.steppedAt = now;
    this.motor.step?.(this.direction);
  }

  private stop(): void {
    clearTimeout(this.timer);
    if (!this.isTurning) return;
    this.isTurning = false;
    this.motor.turn(PTZDirection.STOP);
  }
}
