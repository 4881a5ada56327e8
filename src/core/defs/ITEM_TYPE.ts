/**
 * Types of items, used only for the name plates of talents (staff members), suits and vehicles. Other code uses
 * `eITEM_TYPE`.
 */
export enum ITEM_TYPE {
  OTHER = 0,
  ITEM = 1,
  VEHICLE = 4,
  CLOTHES = 5,
  TALENT = 10,
  SUIT = 20,
  PET = 24,
}
