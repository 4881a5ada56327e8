/** The item that a goods window is opened for, and how many of it are chosen at first. */
export class GoodsTipVO {
  chooseCount = 0;

  private constructor(
    readonly item: unknown,
    readonly count: number,
  ) {}

  static create(item: unknown, count: number) {
    return new GoodsTipVO(item, count);
  }

  setDefaultChooseCount(): this {
    this.chooseCount = Math.min(1, this.count);
    return this;
  }
}
