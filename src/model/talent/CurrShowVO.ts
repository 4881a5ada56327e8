/** A line that sets a current value beside the next one. */
export class CurrShowVO {
  constructor(
    readonly countOne: string,
    readonly countTwo: string,
    readonly unit: string,
    /** The label; the whole text of a line without values. */
    public name: string,
  ) {}
}
