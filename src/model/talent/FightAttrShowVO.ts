/** Value of one attribute, such as attack. `FightAttributionVO.parse` combines several such values into one object. */
export class FightAttrShowVO {
  constructor(
    readonly attrRefId: number,
    readonly attrNum: number,
  ) {}
}
