/**
 * Operating systems, and kinds of programs in which the client runs. The host apps of mini-games use the same names
 * for operating systems.
 */
export enum PlatformType {
  ANDROID = 'android',
  IOS = 'ios',
  MAC = 'mac',
  PC = 'pc',
  WIN = 'windows',
  /** Mini-game in a host app. */
  WX = 'wx',
  /** Installed app. */
  APP = 'app',
  /** Web page in a browser. */
  WEB = 'web',
}
