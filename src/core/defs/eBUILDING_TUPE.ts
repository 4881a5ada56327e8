/** Types of buildings. The values are those of the column `type` in the data table `BuildingRef`. */
export enum eBUILDING_TUPE {
  shop = 2,
}
