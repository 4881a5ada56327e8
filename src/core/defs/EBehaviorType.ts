/** What a figure is doing. */
export enum EBehaviorType {
  Move = 1,
  CheckOut = 2,
  Dialogue = 3,
}
