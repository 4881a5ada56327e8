/** When a pack can be bought again; other numbers mean never. */
export enum ResetType {
  Weekly = 1,
  Daily = 3,
}
