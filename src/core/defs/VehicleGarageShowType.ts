/** Tab pages of the garage, where players keep their vehicles. */
export enum VehicleGarageShowType {
  Enhance = 0,
  Refit = 1,
}
