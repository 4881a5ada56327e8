/** One of the buttons on a soulmate's page. */
export class SoulmatePlayerFunctionVO {
  /** The badge moves with it from one soulmate to the next. */
  rpPath = '';

  constructor(
    readonly type: number,
    readonly name: string,
    readonly skin: string,
    readonly jump?: () => unknown,
  ) {}

  onJump() {
    this.jump?.();
  }
}
