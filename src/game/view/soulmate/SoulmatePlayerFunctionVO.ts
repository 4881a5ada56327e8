/** Data of a button on a soulmate's screen, such as the one that opens the soulmate's profile. */
export class SoulmatePlayerFunctionVO {
  /** Path of the button's badge. It depends on which soulmate is shown. */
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
