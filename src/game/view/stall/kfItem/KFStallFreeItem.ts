/**
 * List entry for one slot of a stall in the cross-server market: shows which player earns items there, and has a button
 * to attack this player.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { KFStallFreeItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallFreeItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import type { KFStallPointVO } from '../../../../model/stall/KFStallPointVO';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { serverTag } from '../../../../model/stall/marketNames';
import { askBeforeGuildmate } from './askBeforeGuildmate';
import { countSeat, showKeeper } from './marketLook';

/**
 * Shows one slot of a market stall in one of three states: held by a keeper instead of a player,
 * by the player, or by someone else. setData stores the stall and slot together as the seat and
 * derives colours, buttons and figure from the slot's flags. Both buttons pass that same seat on
 * to the view they open, through open().
 */
const [KEEPER, OWN, ENEMY, OTHER] = ['#a36cee', '#3aad32', '#E65858', '#C88455'];
const STANDS = { x: 149, y: 164, scale: 0.42 };

export interface SeatArgs {
  stallVo: KFStallVO;
  stallPointVO: KFStallPointVO;
}

export class KFStallFreeItem extends KFStallFreeItemUI {
  private seat: SeatArgs | undefined;

  constructor() {
    super();
    for (const button of [this.btnGrab, this.btnCheck]) ClickEffect.register(button);
    this.btnGrab.on(NodeEvent.Tap, this, this.grab);
    this.btnCheck.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => this.open('KFStallMyInfoView', target));
  }

  setData(seat: SeatArgs) {
    this.seat = seat;
    const { stallPointVO: holder } = seat;
    const { isPlayers, isMyStall, isMyEnemy } = holder;
    this.btnGrab.visible = !isMyStall;
    this.btnCheck.visible = isMyStall;
    // The player's own slot is not marked as an enemy's, even if isMyEnemy is set.
    this.imgEnemy.visible = this.lbEnemy.visible = isMyEnemy && !isMyStall;
    // The order matters: keeper before own, own before enemy. The name below follows the same
    // order, without a case for enemies.
    this.lbName.color = !isPlayers ? KEEPER : isMyStall ? OWN : isMyEnemy ? ENEMY : OTHER;
    this.lbName.text = !isPlayers
      ? Lang.c98
      : isMyStall
        ? Lang.p725
        : `${holder.playerName}\n${serverTag(holder.serverId)}`;
    this.lbPower.text = MathUtil.brief(holder.getPower());
    this.bar.value = holder.health;
    this.viewHead.visible = isPlayers;
    // The head is filled only for a player; for a keeper, showKeeper gets true below and the head
    // stays hidden.
    if (isPlayers) this.viewHead.setData(holder.personality);
    showKeeper(this.boxKeeper, this.imgFurniture, !isPlayers, STANDS);
    // Passes a function and not a number, so the end time is read from the slot at the moment
    // countSeat asks for it.
    countSeat(this.lbTime, () => holder.endTime);
  }

  private open(view: 'KFStallMyInfoView' | 'KFStallChallengeView', target: PointerEvent['target']) {
    if (this.seat) ViewMgr.it.pushFrom(target, view, this.seat);
  }

  private grab({ target }: PointerEvent) {
    const { seat } = this;
    if (!seat) return;
    // Two conditions end the tap with a tip: the player already has a team at this stall, or has
    // no free team to send. The first is tested first, so its tip wins if both hold.
    if (seat.stallVo.hasMyTeam) return UIHelper.showTips(Lang.c100);
    if (!KFStallMgr.it.hasFreeTeam) return UIHelper.showTips(Lang.c101);
    // The view opens from the callback, so askBeforeGuildmate controls whether and when that
    // happens.
    askBeforeGuildmate(seat.stallPointVO, () => this.open('KFStallChallengeView', target));
  }
}
