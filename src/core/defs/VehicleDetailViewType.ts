/** Modes of the screen with a vehicle's details. */
export enum VehicleDetailViewType {
  /** Describes a type of vehicle, even if the player doesn't own one. */
  INFO = 0,
  /** Shows one of the player's vehicles, which can be upgraded. */
  ENHANCE = 1,
}
