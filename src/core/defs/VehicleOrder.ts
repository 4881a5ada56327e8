/** Lowest quality of vehicles that can get inscriptions. */
export enum VehicleOrder {
  ORANGE = 4,
}
