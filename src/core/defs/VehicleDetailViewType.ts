/** The pages of the vehicle detail screen. */
export enum VehicleDetailViewType {
  INFO = 0,
  ENHANCE = 1,
}
