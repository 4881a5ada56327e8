/** The engine's monotonic clock in milliseconds; tests hold it and move it by hand. */
class EngineClock {
  private held: number | undefined;

  now(): number {
    return this.held ?? performance.now();
  }

  /** Stops the clock at a moment; from then on only `move` advances it. */
  hold(at = 0) {
    this.held = at;
  }

  move(ms: number) {
    if (this.held === undefined) throw new Error('hold the clock before moving it');
    this.held += ms;
  }

  release() {
    this.held = undefined;
  }
}

export const clock = new EngineClock();
