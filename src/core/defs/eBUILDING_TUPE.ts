/** Types of buildings: column `type` of the data table `BuildingRef`. */
export enum eBUILDING_TUPE {
  shop = 2,
}
