/** Line of text that compares a current value with the next one, for example before and after an upgrade. */
export class CurrShowVO {
  constructor(
    readonly countOne: string,
    readonly countTwo: string,
    readonly unit: string,
    /** Label of the two values. Some lines on the screen have no values, and only show this label. */
    public name: string,
  ) {}
}
