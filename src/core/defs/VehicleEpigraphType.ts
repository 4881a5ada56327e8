/** The inscription slots of a vehicle. */
export enum VehicleEpigraphType {
  /** Wheel. */
  cl = 1,
  /** Cabin. */
  cx = 2,
  /** Frame. */
  cj = 3,
  /** Axle. */
  cz = 4,
}
