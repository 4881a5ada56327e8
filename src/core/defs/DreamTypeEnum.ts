/** Kinds of dream suits: `DedeCms` for the screen 织梦阁, `Yunxiang` for the screen 云想阁. */
export enum DreamTypeEnum {
  DedeCms = 1,
  Yunxiang = 2,
}
