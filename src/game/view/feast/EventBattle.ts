/** Screen where the player bargains with a supplier of ingredients for the welcome feast, alone or with their guild. */
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { EventBattleUI } from '../../../gen/ui/ui/feast/EventBattleUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { leavingTime } from '../../../model/feast/isStaying';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { ItemNameBox } from '../item/item/ItemNameBox';

/** Width of the full price bar in layout pixels. The bar gets shorter when players bargain the price down. */
const BAR = 523;

/**
 * `onInitUI` fills the parts that stay the same, and `draw` the ones that change with each round
 * of bargaining: bar, price and cost. `draw` runs on opening and after each battle notification.
 * The screen closes itself when the supplier is gone, has no hp left, runs out of time or has been
 * shared.
 */
export class EventBattle extends BaseMediator<EventBattleUI> {
  static override readonly NAME = 'EventBattle';
  override readonly layout = EventBattleUI;

  /**
   * Looked up anew on each access, so every method has to allow for a supplier that has
   * disappeared since the last one ran.
   */
  private get supplier() {
    return FeastProxy.re.getNegotiave();
  }

  override onInitUI() {
    const { view, supplier } = this;
    const { re } = FeastProxy;
    const row = re.getNegotiaveRef(supplier?.refId ?? 0);
    const event = re.getEventRef(re.getEventId());
    this.fitItemsTopHeight = [view.boxMoney];
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.btnTalk.on(NodeEvent.Tap, this, this.talk);
    view.btnShare.on(NodeEvent.Tap, this, this.share);
    if (!supplier || !row) return;
    // The picture of a current event takes precedence over the supplier's own.
    view.imgWho.skin = PathUtil.getPaintingLargeBase(event?.imgTalentBg ?? row.imgTalentBg);
    view.lbName.text = event?.name ?? '';
    view.lbDesc.text = event?.desc ?? '';
    view.joinItem.setData(ItemUtils.design2itemList(row.joinReward)[0]);
    view.findItem.setData(ItemUtils.design2itemList(row.findReward)[0]);
    const rewards = ItemUtils.design2itemList(row.lastReward);
    GameUtil.setList(view.listLast, rewards, ItemNameBox);
    GameUtil.setListItemMiddle(view.listLast, rewards.length, 2);
    countDown(view.lbTime, leavingTime(supplier), () => this.destroy());
    this.draw();
  }

  override onClose() {
    // The event is read on opening, so clearing its id keeps it from carrying over to the next
    // supplier's screen.
    FeastProxy.re.clearEventId();
  }

  private draw() {
    const { view, supplier } = this;
    if (!supplier || supplier.hp <= 0) return this.destroy();
    const { hp, hpMax, joinCount } = supplier;
    // The bar shows the hp that is left: 300 of 400 gives 0.75 * 523 = 392.25 pixels.
    view.imgBar.width = (hp / hpMax) * BAR;
    view.lbPrice.text = `${Lang.p996}${hp}`;
    // Costs are looked up by the number of the coming attempt, so a `joinCount` of 0 reads entry
    // 1. If there is no cost, `price` is undefined and the text for a free attempt replaces icon
    // and amount.
    const [price] = ItemUtils.design2itemList(FeastProxy.re.getNegotiaveCostRef(joinCount + 1)?.cost);
    view.imgCost.skin = price?.getItemIcon() ?? '';
    view.lbCost.text = price ? String(price.count) : '';
    view.lbFree.text = price ? '' : Lang.p994;
  }

  private talk() {
    if (!this.supplier) return;
    FeastProxy.re.sendReceptionNegotiaveBattle(this.supplier.id);
  }

  private async share() {
    if (!this.supplier) return;
    await FeastProxy.re.sendReceptionNegotiaveShare(this.supplier.id);
    // The countdown or a redraw may have closed the screen during the request, so it is destroyed
    // only if still open. The notification goes out in both cases, but not if the request fails.
    if (!this._isClose) this.destroy();
    this.sendNotification(NotifyName.FeastBattle);
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.ReceptionNegotiaveBattle], () => this.draw());
}
