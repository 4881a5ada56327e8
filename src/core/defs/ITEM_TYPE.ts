/** Types of items, as in the `type` column of the item data table. */
export enum ITEM_TYPE {
  OTHER = 0,
  ITEM = 1,
  VEHICLE = 4,
  CLOTHES = 5,
  TALENT = 10,
  SUIT = 20,
  PET = 24,
}
