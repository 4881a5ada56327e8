/**
 * Kinds of dream suits, which players buy piece by piece: `DedeCms` for those in the dream pavilion (织梦阁), `Yunxiang`
 * for those in the cloud pavilion (云想阁).
 */
export enum DreamTypeEnum {
  DedeCms = 1,
  Yunxiang = 2,
}
