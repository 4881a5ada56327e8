/** Screen of the guild discount (众人砍价): guild members lower the price of a seller's pack one by one, then buy it. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { longToNumber } from '../../../core/util/longToNumber';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdGuildBargainActivityVO } from '../../../gen/proto/guildBargain_pb';
import { LocalGuildBargainViewUI } from '../../../gen/ui/ui/guild/LocalGuildBargainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { GuildBargainRefMgr } from '../../../model/guild/config/GuildBargainRefMgr';
import { GuildBargainProxy } from '../../../model/guild/GuildBargainProxy';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { listGoods } from '../item/item/listGoods';
import { GuildBargainerItem } from './item/GuildBargainerItem';

/**
 * Shows one offer, identified by its start time. The fixed parts come from the first configuration
 * row and are set once, while the price, the list of bargainers and the button are recomputed from
 * GuildBargainProxy in `update` after each notification. One button serves two steps: it bargains
 * as long as the proxy allows that, and afterwards leads to the purchase. A countdown closes the
 * screen when the offer ends.
 */
declare global {
  interface ScreenArgs {
    LocalGuildBargainView: readonly [activity: CmdGuildBargainActivityVO];
  }
}

const { GuildBargainActivity, GuildBargainActivityBuy, GuildBargainActivityBc, GuildExit } = CmdCode;
/**
 * The position in this array matches the offer's position in the proxy's list, so the order
 * matters.
 */
const paths = [GuildConst.GuildHaggleRPPathImgBuy1, GuildConst.GuildHaggleRPPathImgBuy2];

export class LocalGuildBargainView extends BaseMediator<LocalGuildBargainViewUI> {
  static override readonly NAME = 'LocalGuildBargainView';
  static override readonly fnId = eFnId.guildBargain;
  override readonly layout = LocalGuildBargainViewUI;

  private readonly row = GuildBargainRefMgr.it.getAllRefs()[0];
  /**
   * Key of the offer in calls to the proxy. It must be set in `onInitUI` before `update` runs,
   * because `update` looks the offer up by it.
   */
  private startTime = 0;

  override onInitUI() {
    const { imgBuy, lbDesc, lbOldPrice, listItem } = this.view;
    this.startTime = longToNumber((this._args as ScreenArgs['LocalGuildBargainView'])[0].startTime);
    lbDesc.text = this.row.dialogue1;
    lbOldPrice.text = String(this.row.price);
    listGoods(listItem, this.row.reward);
    imgBuy.on(NodeEvent.Tap, this, this.act);
    const end = GuildBargainProxy.re.endOf(this.startTime);
    // Passed to the countdown as the action for its end. It also closes the dialogs that belong to
    // this screen.
    const leave = () => closeWithDialogs(this);
    countDown(this.view.lbTime, end, leave, (left) => Lang.y173 + TimerUtils.leftTime(left));
    this.update();
    // Converts each start time before comparing, because a bigint is never strictly equal to a
    // number.
    const place = GuildBargainProxy.re.activity.findIndex((one) => longToNumber(one.startTime) === this.startTime);
    // An offer that isn't in the list gives -1, which becomes 0 and so uses the first path. A
    // third offer would give index 2, which has no path, and the button then gets no badge.
    const path = paths[Math.max(0, place)];
    if (path) RPMgr.setNode(imgBuy, path);
  }

  protected override readonly reactions: Reactions = {
    [GuildBargainActivity]: () => {
      // Draws the lowered price before the dialog with the seller's answer covers the screen.
      this.update();
      ViewMgr.it.pushByName('GuildBargainDialog', [this.row.dialogue2]);
    },
    ...drawsAt([GuildBargainActivityBuy, GuildBargainActivityBc], () => this.update()),
    [GuildExit]: () => this.destroy(),
  };

  override onClose() {
    GuildBargainProxy.re.sendGuildBargainActivityExitReqMsg();
  }

  /**
   * Full price minus all the bargains so far. With a price of 300 and bargains of 12 and 8, the
   * result is 280. Without an offer in the proxy, the list is empty and the price stays full.
   */
  private get price() {
    const info = GuildBargainProxy.re.findActivityElseFirst(this.startTime)?.info ?? [];
    return this.row.price - info.reduce((sum, { count }) => sum + count, 0);
  }

  private update() {
    const { view, row, startTime } = this;
    const { re } = GuildBargainProxy;
    // Sorts a copy with the largest bargain first, so the proxy's own list keeps its order.
    const info = [...(re.findActivityElseFirst(startTime)?.info ?? [])].sort((a, b) => b.count - a.count);
    const hasBargained = info.some(({ playerId }) => playerId === GlobalData.player.playerId);
    view.imgDesc.visible = hasBargained;
    view.lbCurPrice.text = String(this.price);
    view.lbNum.text = String(info.length);
    // The total taken off so far. For a price of 300 lowered to 280, it shows 20.
    view.lbCount.text = String(row.price - this.price);
    GameUtil.setList(
      view.list,
      info.map(({ playerName, count }, index) => ({ name: `${index + 1}.${playerName}`, count })),
      GuildBargainerItem,
    );
    EmptyTip.checkTip(!info.length, '还没有人开口，来砍第一刀吧', view.list);
    const isBought = re.getActivityBuy(startTime);
    view.imgBuy.disabled = view.imgBuy.gray = isBought;
    // The order of the checks decides the label: a bought pack comes first, then the chance to
    // bargain, and the offer to buy is what remains.
    view.lbBuy.text = isBought ? Lang.y42 : re.canBargain(startTime) ? Lang.y210 : Lang.p298;
  }

  /**
   * Repeats the check behind the button's label, so a tap does what the label says. Bargaining
   * sends a request and returns. The new price comes later through the reactions. Otherwise the
   * tap opens the question before the purchase.
   */
  private act({ target }: PointerEvent) {
    const { re } = GuildBargainProxy;
    if (re.canBargain(this.startTime)) {
      BeMgr.it.bindView('GuildBargainDialog', BeTransVO.create(target));
      re.sendGuildBargainActivityReqMsg(this.startTime);
      return;
    }
    // Hands over the price as the text on the label, so the question names the price that the
    // player has just seen.
    ViewMgr.it.pushFrom(target, 'GuildBargainTipsDialog', [this.view.lbCurPrice.text, null, this.startTime]);
  }
}
