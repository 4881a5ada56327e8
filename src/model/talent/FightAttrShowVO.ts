/** One attribute's value, as tables and vehicles hand it over. */
export class FightAttrShowVO {
  constructor(
    readonly attrRefId: number,
    readonly attrNum: number,
  ) {}
}
