/** Parts of a vehicle that can get an inscription (铭刻). */
export enum VehicleEpigraphType {
  /** The vehicle's wheels (车轮). */
  cl = 1,
  /** The vehicle's cabin (车厢). */
  cx = 2,
  /** The vehicle's frame (车架). */
  cj = 3,
  /** The vehicle's axle (车轴). */
  cz = 4,
}
