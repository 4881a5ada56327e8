/** Parts of a vehicle that can get an inscription (铭刻). */
export enum VehicleEpigraphType {
  /** Wheels. */
  cl = 1,
  /** Cabin. */
  cx = 2,
  /** Frame. */
  cj = 3,
  /** Axle. */
  cz = 4,
}
