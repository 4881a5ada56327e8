/** Modes of the screen with a vehicle's details. */
export enum VehicleDetailViewType {
  /** Describes a kind of vehicle, which the player may not own. */
  INFO = 0,
  /** Shows one of the player's vehicles, which can be upgraded. */
  ENHANCE = 1,
}
