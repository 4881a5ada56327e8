/** Languages of the client. Their ids are also used in file names. */
export enum ELangType {
  CN = 'CN',
  KR = 'KR',
  VN = 'VN',
  /** English, used only if the URL parameter `langType` asks for it. */
  US = 'US',
}
