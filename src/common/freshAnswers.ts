/** In a house where something changes all the time, a list a little behind is better than none. */
const MAX_REPEATS = 2;

/** The questions for what this phone also changes itself: an answer that was written before a change would undo it. */
export class FreshAnswers {
  private changes = 0;

  /** Asks again when something changed meanwhile. */
  async ask<Answer>(request: () => Promise<Answer>, retries = MAX_REPEATS): Promise<Answer> {
    const { changes } = this;
    const answer = await request();
    return changes === this.changes || retries === 0 ? answer : this.ask(request, retries - 1);
  }

  noteChange(): void {
    this.changes += 1;
  }
}
