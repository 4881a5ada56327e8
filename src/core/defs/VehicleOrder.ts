/** The vehicle grade from which inscriptions exist. */
export enum VehicleOrder {
  ORANGE = 4,
}
