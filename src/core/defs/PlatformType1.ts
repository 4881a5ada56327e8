// biome-ignore-all lint/suspicious/noDuplicateEnumValues: most systems share a number.
/**
 * Numbers for the systems on which the client runs. They are sent to the service that checks chat messages. The number
 * 4 means "other".
 */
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
