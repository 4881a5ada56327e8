/** The kinds of building: the building table's "type" column. */
export enum eBUILDING_TUPE {
  shop = 2,
}
