/** List entry for a set of pets in the handbook, with a button that activates the set's bonus on attributes. */
import { TalentNameOrderColor } from '../../../../core/defs/Colors';
import { eAttributeType } from '../../../../core/defs/eAttributeType';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import { PetBookItemUI } from '../../../../gen/ui/ui/pet/item/PetBookItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemVO } from '../../../../model/item/ItemVO';
import type { PetBookRef } from '../../../../model/pet/config/PetBookRefMgr';
import { PetProxy } from '../../../../model/pet/PetProxy';
import { petsOf } from '../../../../model/pet/PetStrength';
import { PetUtil } from '../../../../model/pet/PetUtil';
import { FightAttributionVO } from '../../../../model/talent/FightAttributionVO';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { type AttributeEntry, PetBookAttrItem } from './PetBookAttrItem';
import { PetBookBoxItem } from './PetBookBoxItem';

/**
 * Turns one set of the handbook into a visible entry and sends the request to activate it.
 * `setData` keeps the row, reads its state from `PetProxy` and fills two lists: the pets of the
 * set, and its bonus attributes, which `entries` prepares. A later tap on the button runs
 * `activate`, which works with the kept row.
 */
const { minAtk, minHp, damageAdd, damageDel } = eAttributeType;
const asRates: readonly number[] = [minAtk, minHp, damageAdd, damageDel];
const [NAME, VALUE] = ['#6f504f', '#3f8f3a'];

export class PetBookItem extends PetBookItemUI {
  override $varName = 'PetBookItem';
  private row: PetBookRef | null = null;

  constructor() {
    super();
    // Attached once here, because the handler reads `row` at the time of the tap. `setData` can
    // then swap the row without touching the handler.
    this.btnActive.on(NodeEvent.Tap, this, this.activate);
  }

  setData(row: PetBookRef) {
    this.row = row;
    const { re } = PetProxy;
    const isActive = re.getBookIsActive(row.refId);
    const canActivate = re.isBookCanActive(row.refId);
    this.lbName.text = row.name;
    this.lbName.color = TalentNameOrderColor[row.refId];
    this.imgDone.visible = isActive;
    this.btnActive.visible = !isActive;
    this.btnActive.gray = !canActivate;
    this.imgRP.visible = canActivate;
    const pets = petsOf(row).map((id) => new ItemVO(id));
    // The handler gets a position in the list, so `pets` must keep the order in which the list
    // shows it.
    GameUtil.setMouseHandlerList(this.listPet, pets, PetBookBoxItem, (index: number) => {
      BeMgr.it.bindView('PetPreviewView', BeTransVO.create(this.listPet));
      PetUtil.showPetBookView(pets[index].itemRefId);
    });
    GameUtil.setList(this.listAttr, this.entries(row), PetBookAttrItem);
  }

  private entries({ effect }: PetBookRef): AttributeEntry[] {
    const entries = PetUtil.filterAttrMax(FightAttributionVO.parseByArr(effect).getNotEmptyAttributions());
    // The flag is true if the attribute is in `asRates` and `tenThousand` is above 0: `minAtk`
    // with 500 gives true, but `minAtk` with 0, or an attribute outside the list, gives false.
    return entries.map((entry) => [entry, asRates.includes(entry.attrRefId) && entry.tenThousand > 0, NAME, VALUE]);
  }

  private activate() {
    const { row } = this;
    // A tap before the first `setData` finds null and does nothing.
    if (!row) return;
    if (!PetProxy.re.getBookCanActive(row.refId)) return UIHelper.showTips(Lang.languagePet.petBookNotGetAll);
    PetProxy.re.requestPetActive(row.refId);
  }
}
