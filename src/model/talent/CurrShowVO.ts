/** Line of text that compares a current value with the next one, for example before and after an upgrade. */
export class CurrShowVO {
  constructor(
    readonly countOne: string,
    readonly countTwo: string,
    readonly unit: string,
    /** Name of the value. If the line has no values, this is the whole text. */
    public name: string,
  ) {}
}
