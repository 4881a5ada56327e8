/** Screen with the handbook of pets (灵宠). Each complete set of pets strengthens all talents (staff members). */
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt } from '../../../framework/Mediator';
import { PetBookViewUI } from '../../../gen/ui/ui/pet/PetBookViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { PetBookRefMgr } from '../../../model/pet/config/PetBookRefMgr';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { type AttributeEntry, PetBookAttrItem } from './item/PetBookAttrItem';
import { PetBookItem } from './item/PetBookItem';

const { minAtk, maxAtk, minHp, maxHp, crit, def, damageAdd, damageDel } = eAttributeType;
const SHOWN = [minAtk, maxAtk, minHp, maxHp, crit, def, damageAdd, damageDel];
/** Attributes that are listed twice: as a value and as a percentage. */
const inBoth: readonly number[] = [minAtk, minHp];
/** Attributes that are listed only as a percentage. All other attributes are listed as a value. */
const asRate: readonly number[] = [damageAdd, damageDel];

export class PetBookView extends BaseMediator<PetBookViewUI> {
  static override readonly NAME = 'PetBookView';
  static override readonly fnId = eFnId.pet;
  override readonly layout = PetBookViewUI;

  override onInitUI() {
    this.draw();
  }

  protected override readonly reactions = drawsAt([CmdCode.PetActive, CmdCode.PetGift], () => this.draw());

  private draw() {
    const total = PetProxy.re.getBookAttributionVO().getAttributions(SHOWN);
    const lines = PetUtil.filterAttrMax(total).flatMap((entry): AttributeEntry[] => {
      const line = (isPercent: boolean): AttributeEntry => [entry, isPercent, undefined, undefined, true];
      if (inBoth.includes(entry.attrRefId)) return [line(false), line(true)];
      return [line(asRate.includes(entry.attrRefId))];
    });
    GameUtil.setList(this.view.listEffect, lines, PetBookAttrItem);
    GameUtil.setList(this.view.list, PetBookRefMgr.it.getAllRefs(), PetBookItem);
  }
}
