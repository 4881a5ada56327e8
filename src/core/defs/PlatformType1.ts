// biome-ignore-all lint/suspicious/noDuplicateEnumValues: most systems share a number.
/**
 * Systems on which the client runs. When the client sends a player's chat message to an outside service, it adds one
 * of these numbers.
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
