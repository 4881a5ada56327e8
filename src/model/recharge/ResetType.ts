/** When a pack can be bought again. Any other number means never. */
export enum ResetType {
  Weekly = 1,
  Daily = 3,
}
