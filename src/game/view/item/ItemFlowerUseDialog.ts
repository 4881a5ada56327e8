/** Dialog where the player gives flowers to another player. */
import { type ItemRef, ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { ItemFlowerUseDialogUI } from '../../../gen/ui/ui/item/ItemFlowerUseDialogUI';
import { AccountManager } from '../../../login/account/AccountManager';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CountField } from '../common/component/CountField';
import { dressButton } from '../common/dressButton';
import { showFlowerGains } from './flowerGains';
import { ItemChooseItem } from './item/ItemChooseItem';

/** `serverId` may be missing if the other player is on the player's own server. */
type Args = [playerId: number, nickname?: string, serverId?: number];

declare global {
  interface ScreenArgs {
    ItemFlowerUseDialog: Args;
  }
}

/** Height of a flower in the list, in layout pixels. */
const ROW = 142;
/** Maximum number of visible flowers. The half flower at the bottom shows players that the list scrolls. */
const MOST_ROWS = 3.5;
const GAP = 20;
const BELOW = 40;

export class ItemFlowerUseDialog extends BaseMediator<ItemFlowerUseDialogUI> {
  static override readonly NAME = 'ItemFlowerUseDialog';
  override readonly layout = ItemFlowerUseDialogUI;

  private flowers: ItemRef[] = [];
  private _selectIndex = 0;
  private _selectRewardRefId = 0;
  /**
   * False until the player taps the selected flower for the first time. After that, another tap opens the flower's
   * details.
   */
  private isArmed = false;
  private counter!: CountField;

  override onInitUI() {
    const { lbTarget, btnUse, listFlower, boxParts } = this.view;
    const [, nickname = ''] = this.getArgs<'ItemFlowerUseDialog'>();
    lbTarget.text = nickname && `赠予 ${nickname}`;
    this.flowers = ItemRefMgr.it.getItemRefs(eITEM_TYPE.friendGift) ?? [];
    const first = this.flowers.findIndex(({ refId }) => ItemUtils.getResItemNum(refId) > 0);
    this._selectIndex = Math.max(0, first);
    this._selectRewardRefId = this.flowers[first]?.refId ?? eItem.AFLOWER;
    this.counter = new CountField(
      this.view,
      () => ({ least: 1, most: Math.max(1, ItemUtils.getResItemNum(this._selectRewardRefId)) }),
      (count) => showFlowerGains(this.view, this.flowers[this._selectIndex]?.refId ?? 0, count),
    );
    listFlower.height = Math.min(this.flowers.length, MOST_ROWS) * ROW;
    this.view.height = listFlower.y + listFlower.height + GAP + boxParts.height + BELOW;
    this.fillList();
    this.draw();
    btnUse.on(NodeEvent.Tap, this, this.onUse);
    EventCenter.ED.on(NotifyName.ITEM_SELECT, this, this.onSelect);
  }

  override onClose() {
    EventCenter.ED.off(NotifyName.ITEM_SELECT, this, this.onSelect);
    super.onClose();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ItemUse]: () => this.destroy(),
    [CmdCode.ItemBc]: (changed) => {
      if (this.flowers.some(({ refId }) => changed.includes(refId))) this.draw();
    },
  };

  private fillList() {
    const { listFlower } = this.view;
    listFlower.itemRender = ItemChooseItem;
    listFlower.renderHandler = (row: ItemChooseItem, index: number) =>
      row.setItem(this.flowers[index], index === this._selectIndex);
    hearTaps(listFlower, (index, click) => this.onTapped(index, click));
    listFlower.array = this.flowers;
  }

  private draw() {
    const { listFlower, btnUse } = this.view;
    const isOwned = ItemUtils.getResItemNum(this._selectRewardRefId) > 0;
    listFlower.refresh();
    if (isOwned) dressButton(btnUse, 'main', Lang.BtnText.Confirm);
    else dressButton(btnUse, 'way', Lang.BtnText.Obtain);
    this.counter.show(1);
  }

  private onSelect(refId: number) {
    const index = this.flowers.findIndex((flower) => flower.refId === refId);
    this._selectRewardRefId = refId;
    if (index !== this._selectIndex) this.isArmed = false;
    this._selectIndex = index;
    this.draw();
  }

  /** Opens the details of a flower when it is tapped for the second time. The first tap only selects it. */
  private onTapped(index: number, click: PointerEvent) {
    if (this.isArmed) ItemUtils.showCustomItemDetailWithLog(new ItemVO(this.flowers[index].refId), click);
    this.isArmed = true;
  }

  private onUse(click: PointerEvent) {
    if (!this._selectRewardRefId) return UIHelper.showTips(Lang.p931);
    const { count } = this.counter;
    const flowers = new ItemVO(this._selectRewardRefId, count);
    if (!ItemUtils.checkAndShowConsumeEnough([flowers], 1, 1, click)) return;
    const [playerId, , serverId = AccountManager.ins().getLoginServer()?.id] = this.getArgs<'ItemFlowerUseDialog'>();
    // If the request fails, the player sees an error message, and keeps the flowers.
    ItemProxy.re.sendItemUse(flowers.itemRefId, count, `{id:${playerId},serverId:${serverId}}`);
  }
}
