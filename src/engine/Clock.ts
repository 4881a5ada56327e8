/** Clock of the engine, in milliseconds. Tests can stop it and move it forward. */
class EngineClock {
  private held: number | undefined;

  now(): number {
    return this.held ?? performance.now();
  }

  /** Stops the clock at the given time. After that, only `move` changes the time. */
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
