/** One of the buttons on a soulmate's page. */
export class SoulmatePlayerFunctionVO {
  previousRpPath = '';
  private path = '';

  constructor(
    readonly type: number,
    readonly name: string,
    readonly skin: string,
    readonly jump?: () => unknown,
  ) {}

  get rpPath() {
    return this.path;
  }

  /** The badge moves with it from one soulmate to the next. */
  set rpPath(path: string) {
    this.previousRpPath = this.path;
    this.path = path;
  }

  onJump() {
    this.jump?.();
  }
}
