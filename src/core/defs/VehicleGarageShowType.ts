/** The pages of the garage. */
export enum VehicleGarageShowType {
  Enhance = 0,
  Refit = 1,
}
