/** List entry for a garment that scores well in an outfit contest, with a button to get it or to put it on. */
import type { ClothingRef } from '../../../../core/config/ClothingRefMgr';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { DressCollocationTipsItemUI } from '../../../../gen/ui/ui/dress/item/DressCollocationTipsItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { dressButton } from '../../common/dressButton';

/**
 * Works out in `setData` whether a garment is lacking, owned or worn, and lets that state choose
 * both the look of the button and what a tap on it does. The state isn't updated after a tap, so
 * the entry must be filled again once the outfit or the number of copies changes.
 */
enum State {
  Lacking = 0,
  Owned = 1,
  Worn = 2,
}

/**
 * For each state, the style of the button and the key of its label in `Lang`. `as const` keeps the
 * keys as literal types, so that `Lang[label]` can be type-checked.
 */
const looks = {
  [State.Lacking]: ['way', 'p314'],
  [State.Owned]: ['main', 'p313'],
  [State.Worn]: ['off', 'p312'],
} as const;

export class DressCollocationTipsItem extends DressCollocationTipsItemUI {
  override $varName = 'DressCollocationTipsItem';
  private garment: ClothingRef | null = null;
  private state = State.Lacking;

  constructor() {
    super();
    this.boxItem.on(NodeEvent.Tap, this, this.showDetails);
    this.btn.on(NodeEvent.Tap, this, this.onAction);
  }

  /**
   * True only if a tap on the button would put the garment on. Meaningful after `setData`, which
   * sets both values.
   */
  get canWear() {
    return this.btn.visible && this.state === State.Owned;
  }

  setData(garment: ClothingRef, isInLevel = false) {
    const { refId, name } = garment;
    const owned = ItemUtils.getResItemNum(refId);
    this.garment = garment;
    // Ownership is tested first: with 0 copies the state is `Lacking`, and the outfit isn't
    // checked.
    this.state = !owned ? State.Lacking : DressProxy.re.isDressClothes(refId) ? State.Worn : State.Owned;
    this.txtName.text = name;
    this.txtNum.text = String(owned);
    this.item.setData(new ItemVO(refId, owned));
    this.btn.visible = isInLevel;
    const [look, label] = looks[this.state];
    dressButton(this.btn, look, Lang[label]);
  }

  private showDetails() {
    if (!this.garment) return;
    BeMgr.it.bindView('DressDetailView', BeTransVO.create(this));
    DressUtil.openDressDetailView(this.garment.refId);
  }

  private onAction() {
    // For a lacking garment, the button does the same as a tap on the item.
    if (!this.garment || this.state === State.Lacking) return this.showDetails();
    if (this.state === State.Worn) {
      // A worn garment stays on; the button only shows a tip.
      UIHelper.showTips(Lang.p315);
      return;
    }
    // Both notifications expect a list, even for one garment, and share this array. The garment is
    // put on first, then the refresh follows.
    const body = [this.garment.refId];
    for (const news of [NotifyName.DRESS_PUT_ON_CLOTHES, NotifyName.DRESS_SUIT_ON_REFRESH])
      AppFacade.it.sendNotification(news, body);
  }
}
