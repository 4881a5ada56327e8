/** Who a figure in a shop's room is. */
export enum EActorType {
  /** A customer, or somebody who works there. */
  Industry = 1,
  /** The player herself, behind the counter. */
  Lead = 2,
}
