/**
 * Dialog for an outfit contest in the observatory (观星), where the player's clothes are scored: shows the rewards and
 * the best players, and starts the contest.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { CmdRankInfoVO } from '../../../gen/proto/rank_pb';
import { ObservatoryLevelDetailsUI } from '../../../gen/ui/ui/observatory/ObservatoryLevelDetailsUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonRankVO } from '../../../model/common/CommonRankVO';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import type { ObservatoryStageRef } from '../../../model/observatory/observatoryTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';
import { SoulmateFlowerRankingItem } from '../soulmate/item/SoulmateFlowerRankingItem';
import { ticketOf } from './RPObservatoryCtrl';

/**
 * Presents one stage with two ways to play it: dressing for the contest, or a quick clear for a
 * stage that already has a star. The stage comes with the screen, while the attempts, stars and
 * bonus come from the proxy's state and are read again at each `draw`. Both ways pass the same
 * test in `checkTipsPlay` before they go on. The ranking is requested once on opening and filled
 * in when the reply arrives.
 */
declare global {
  interface ScreenArgs {
    ObservatoryLevelDetails: readonly [stage: ObservatoryStageRef, activityId: string];
  }
}

/**
 * Stars that a stage can give. The rewards in this dialog are reckoned for this full number,
 * whatever the player has reached so far.
 */
const STARS = 3;
/** The bonus on stars is in ten-thousandths, so this value is 100 %. */
const WHOLE = 10_000;
const A_ROW = 4;

export class ObservatoryLevelDetails extends BaseMediator<ObservatoryLevelDetailsUI> {
  static override readonly NAME = 'ObservatoryLevelDetails';
  override readonly layout = ObservatoryLevelDetailsUI;

  private get stage() {
    return this.getArgs<'ObservatoryLevelDetails'>()[0];
  }

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.getArgs<'ObservatoryLevelDetails'>()[1]);
  }

  override onInitUI() {
    const { view, stage, state } = this;
    if (!state) return;
    view.lbTitle.text = stage.barrierName;
    view.lbDesc.text = stage.desc;
    view.btnTips.on(NodeEvent.Tap, this, () => DressUtil.openDressCollocationTipsView(stage.conditionRefId, false));
    view.btnStart.on(NodeEvent.Tap, this, this.start);
    view.btnSweep.on(NodeEvent.Tap, this, this.sweep);
    this.draw();
    ObservatoryProxy.re.sendObservatoryStageRank(state.activityId, stage.refId);
  }

  /**
   * Stars recorded for this stage, or 0 if there is no record. They light the icons and unlock the
   * quick clear.
   */
  private get stars() {
    return this.state?.getStageInfo(this.stage.refId)?.starCount ?? 0;
  }

  private draw() {
    const { view, stage, state, stars } = this;
    if (!state) return;
    // The index starts at 0, so with 2 stars the first two icons are lit and the third gets the
    // `_off` image.
    for (const [index, star] of [view.imgStar1, view.imgStar2, view.imgStar3].entries())
      star.skin = `ui/common/star${index < stars ? '' : '_off'}.png`;
    // `stage.starCount` is the amount for one star. With 10 for each star and a bonus of 500 (5
    // %), this is 10 × 3 × 10,500 / 10,000 = 31.5, rounded to 32. With -500 it is 28.5, rounded to
    // 29.
    const drop = Math.round((stage.starCount * STARS * (WHOLE + state.addition)) / WHOLE);
    const besides = ItemUtils.design2itemList(stage.reward);
    // The other rewards grow with the stars but not with the bonus. The items are changed in place
    // and `draw` runs repeatedly, so this counts on `design2itemList` giving new items at each
    // call.
    for (const item of besides) item.count *= STARS;
    const items = [new ItemVO(state.refMgr.getConfigRef()?.itemRefId ?? 0, drop), ...besides];
    listGoods(view.listReward, items);
    GameUtil.setListItemMiddle(view.listReward, items.length, A_ROW);
    view.btnSweep.disabled = view.btnSweep.gray = !stars;
    view.lbSweep.visible = !stars;
    this.showCost();
  }

  /** Shows how many free attempts are left, or the price in tickets if there are none. */
  private showCost() {
    const { view, state } = this;
    if (!state) return;
    const ticket = ticketOf(state);
    const isFree = state.stageCount > 0;
    view.boxFree.visible = isFree;
    // If no free attempt is left and the stage has no ticket, neither the free attempts nor a
    // price is shown.
    view.boxCost.visible = !isFree && !!ticket;
    view.lbFree.text = String(state.stageCount);
    if (!ticket) return;
    const owned = ItemUtils.getResItemNum(ticket.itemRefId);
    view.imgCost.skin = ticket.getItemIcon();
    // Owned tickets come first, then the price: "0/1" is shown in the color for too few, "2/1" in
    // the normal one.
    view.lbCost.text = `${owned}/${ticket.count}`;
    view.lbCost.color = owned >= ticket.count ? '#5a3a22' : '#b23a22';
  }

  private showRanks(infos: readonly CmdRankInfoVO[]) {
    const places = infos.map((info, index) => new CommonRankVO(info, 0, index));
    GameUtil.setList(this.view.listRank, places, SoulmateFlowerRankingItem);
    EmptyTip.checkTip(!places.length, '还没有人留下名字', this.view.listRank);
  }

  // ---- outfit contest and quick clear

  private checkTipsPlay(event: PointerEvent) {
    const { state } = this;
    if (!state?.isActivity()) {
      UIHelper.showTips(Lang.p510);
      return false;
    }
    const ticket = ticketOf(state);
    // Evaluated from left to right, so the tickets are looked at only when no free attempt is
    // left. If the activity defines no ticket, the stage can be played without one.
    return state.stageCount > 0 || !ticket || ItemUtils.checkAndShowConsumeEnoughWithLog([ticket], event);
  }

  private start(event: PointerEvent) {
    const { stage, state } = this;
    if (!state || !this.checkTipsPlay(event)) return;
    // Taken out before the dialog is destroyed. `enter` runs much later, when the player has
    // finished dressing, and so uses only this id and `stage`, not the getters of the closed
    // dialog.
    const { activityId } = state;
    this.destroy();
    const enter = (look: readonly number[]) =>
      ObservatoryProxy.re.sendObservatoryStageBattle(activityId, stage.refId, look, 0);
    DressUtil.openDressLevelView(stage.conditionRefId, enter, ObservatoryLevelDetails.NAME);
  }

  /**
   * Unlike `start`, this leaves the dialog open beneath the next one, so that the messages below
   * can still update its stars and attempts.
   */
  private sweep(event: PointerEvent) {
    const { stage, state } = this;
    if (!state || !this.checkTipsPlay(event)) return;
    ViewMgr.it.pushFrom(event.target, 'ObservatorySweepDialog', [stage, state.activityId]);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // `infos` is in order of rank: `showRanks` takes each place from the position in the array.
    [CmdCode.ObservatoryStageRank]: (infos) => this.showRanks(infos),
    ...onAny([CmdCode.ObservatoryStageBattle, CmdCode.ObservatoryInfo], () => this.draw()),
    // Tickets are items, so a change can alter the price line. Stars and rewards don't depend on
    // it.
    [CmdCode.ItemBc]: () => this.showCost(),
  };
}
