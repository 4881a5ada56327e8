/** The kinds of dream suit, each sold by a shop of its own. */
export enum DreamTypeEnum {
  DedeCms = 1,
  Yunxiang = 2,
}
