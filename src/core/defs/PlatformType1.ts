// biome-ignore-all lint/suspicious/noDuplicateEnumValues: most systems share a number.
/** Ids of operating systems in the client's chat reports, which send the player's messages to an outside service. */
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
