/** Arguments of the dialogs that show, sell or use an item: the item, and how many are selected at first. */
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
