/** Operating systems (`ANDROID` to `WIN`), and forms of the client: mini-game, installed app or web page. */
export enum PlatformType {
  ANDROID = 'android',
  IOS = 'ios',
  MAC = 'mac',
  PC = 'pc',
  /** Windows. Host apps report this value, and the client replaces it with `PC`. */
  WIN = 'windows',
  /** Mini-game in a host app. */
  WX = 'wx',
  /** Installed app. */
  APP = 'app',
  /** Web page in a browser. */
  WEB = 'web',
}
