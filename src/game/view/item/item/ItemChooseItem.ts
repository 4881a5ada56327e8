/** List entry for one of several gifts or flowers to choose from. A tap sends `ITEM_SELECT`. */
import { type ItemRef, ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { ItemColor } from '../../../../core/defs/Colors';
import { eITEM_SHOW_COUNT_TYPE } from '../../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ItemChooseItemUI } from '../../../../gen/ui/ui/item/item/ItemChooseItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { TalentProxy } from '../../../../model/talent/TalentProxy';

export interface RewardChoice {
  id: number;
  /** Id of the item that the player gets. */
  rewardId: number;
  /** How many copies of the item the player gets for each opened chest. */
  max: number;
}

export class ItemChooseItem extends ItemChooseItemUI {
  override $varName = 'ItemChooseItem';
  private _id = 0;
  private _showNotHasTips = false;

  constructor() {
    super();
    this.uiItem.showTipsEnable = false;
    this.on(NodeEvent.Tap, this, this.onChoose);
  }

  /**
   * Shows a gift, such as fragments of a talent (staff member). If `asksForTalent` is true, players need that talent to
   * choose the gift.
   */
  setData({ id, rewardId, max }: RewardChoice, isSelected = false, asksForTalent = false) {
    const row = ItemRefMgr.it.getItemRef(rewardId);
    const talentId = row?.type === eITEM_TYPE.talentFragment ? Number.parseInt(row.icon, 10) : rewardId;
    const talent = TalentRefMgr.it.getTalentRefById(talentId);
    const isOwned = !!talent && !!TalentProxy.re.getTalentInfoVO(talentId);
    const [fragment] = ItemUtils.design2itemList(talent?.activeCost);
    this.show(id, row, isSelected);
    this.uiItem.showCountType = eITEM_SHOW_COUNT_TYPE.direct;
    this.uiItem.setData(new ItemVO(rewardId, max));
    this.imgHas.visible = isOwned;
    this.imgNotHas.visible = this._showNotHasTips = asksForTalent && !isOwned;
    const counted = talent && fragment ? fragment.itemRefId : rewardId;
    this.txtCount.text = `${talent ? Lang.y126 : `${Lang.t44}:`}${MathUtil.brief(ItemUtils.getResItemNum(counted))}`;
  }

  /** Shows an item, and how many the player has. */
  setItem(row: ItemRef, isSelected = false) {
    const owned = ItemUtils.getResItemNum(row.refId);
    this.show(row.refId, row, isSelected);
    this.uiItem.showCountType = eITEM_SHOW_COUNT_TYPE.bagNum;
    this.uiItem.setData(new ItemVO(row.refId, owned));
    this.imgHas.visible = owned > 0;
    this.imgNotHas.visible = owned <= 0;
    this._showNotHasTips = false;
    this.txtCount.text = '';
  }

  private show(id: number, row: ItemRef | null, isSelected: boolean) {
    this._id = id;
    this.txtName.text = row?.name ?? '';
    this.txtName.color = ItemColor[row?.order ?? 1];
    this.imgSelect.selected = isSelected;
  }

  private onChoose() {
    if (this._showNotHasTips) UIHelper.showTips(Lang.y193);
    else EventCenter.event(NotifyName.ITEM_SELECT, this._id);
  }
}
