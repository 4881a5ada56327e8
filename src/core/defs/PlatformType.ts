/** The systems and hosts the client runs on; systems are named as mini-game hosts report them, in lower case. */
export enum PlatformType {
  ANDROID = 'android',
  IOS = 'ios',
  MAC = 'mac',
  PC = 'pc',
  WIN = 'windows',
  /** Inside a mini-game host. */
  WX = 'wx',
  /** Inside the native shell. */
  APP = 'app',
  /** On a plain web page. */
  WEB = 'web',
}
