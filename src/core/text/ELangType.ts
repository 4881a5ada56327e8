/** The languages of the client; their ids are part of file names. */
export enum ELangType {
  CN = 'CN',
  KR = 'KR',
  VN = 'VN',
  /** Only test accounts are offered it. */
  US = 'US',
}
