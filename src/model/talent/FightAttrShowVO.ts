/** Value of one attribute, such as attack. `FightAttributionVO.parse` turns several of them into a set. */
export class FightAttrShowVO {
  constructor(
    readonly attrRefId: number,
    readonly attrNum: number,
  ) {}
}
