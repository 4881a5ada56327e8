/** Modes of the screen with a vehicle's details. */
export enum VehicleDetailViewType {
  /** The screen describes a type of vehicle, even if the player doesn't own one. */
  INFO = 0,
  /** The screen shows a vehicle that the player owns, and lets them upgrade it. */
  ENHANCE = 1,
}
