/** Operating systems (named as in host apps), and kinds of programs in which the client runs. */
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
