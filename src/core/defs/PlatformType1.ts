// biome-ignore-all lint/suspicious/noDuplicateEnumValues: most systems share a number.
/** The number of a system or host in reports to outside services; 4 where none is known. */
export enum PlatformType1 {
  ANDROID = 1,
  IOS = 2,
  WX = 3,
  UNKNOWN = 4,
  APP = 4,
  WEB = 4,
  PC = 4,
  MAC = 4,
  WIN = 4,
}
