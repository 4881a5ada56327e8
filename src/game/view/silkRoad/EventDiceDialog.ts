/**
 * Dialog for an event that the player's caravan meets on the silk road: a game where the player bets whether two dice
 * show a high or a low sum.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent, Tween } from '../../../engine';
import type { CmdSilkRoadDealEventRspMsg, CmdSilkRoadEventVO } from '../../../gen/proto/silkRoad_pb';
import { EventDiceDialogUI } from '../../../gen/ui/ui/silkRoad/EventDiceDialogUI';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { showGains } from '../../../model/item/showGains';
import { RoadEventDialog } from './RoadEventDialog';

declare global {
  interface ScreenArgs {
    EventDiceDialog: CmdSilkRoadEventVO;
  }
}

/** Highest sum of two dice that still counts as low. */
const MOST_OF_SMALL = 6;
/** Positions of the bowl: over the dice at first, and beside them after the roll. */
const [OVER, BESIDE] = [
  { x: 275, y: 531 },
  { x: 399, y: 385 },
];
/** Milliseconds until the bowl has moved off the dice. */
const LIFTS = 1000;
const [RIGHT, WRONG] = ['#57a74f', '#ea4d49'];

export class EventDiceDialog extends RoadEventDialog<EventDiceDialogUI> {
  static override readonly NAME = 'EventDiceDialog';
  override readonly layout = EventDiceDialogUI;

  protected override readonly endsWithReward = true;

  private get stake() {
    return GameUtil.getConstantRefValue('SILK_ROAD_RANDOM_LUCK_EVENT_COST');
  }

  protected override tell() {
    const { view } = this;
    const [stake] = ItemUtils.design2itemList(this.stake);
    view.viewRes.dataSource = stake?.itemRefId ?? 0;
    view.boxStake.visible = !!stake;
    view.imgStake.skin = stake?.getItemIcon() ?? '';
    view.lbStake.text = MathUtil.brief(stake?.count ?? 0);
    view.imgDice.pos(OVER.x, OVER.y);
    view.btnDice.gray = true;
    view.imgBig.visible = view.imgSmall.visible = view.boxResult.visible = false;
    for (const [box, isBig] of [
      [view.boxBig, true],
      [view.boxSmall, false],
    ] as const) {
      ClickEffect.onTap(box, this, () => this.bet(isBig));
    }
    view.btnDice.on(NodeEvent.Tap, this, this.roll);
  }

  private bet(isBig: boolean) {
    const { imgBig, imgSmall, btnDice } = this.view;
    // The button is hidden once the dice have been rolled. After that, the bet can't be changed.
    if (!btnDice.visible) return UIHelper.showTips(Lang.w214);
    imgBig.visible = isBig;
    imgSmall.visible = !isBig;
    btnDice.gray = false;
  }

  private roll(click: PointerEvent) {
    const { imgBig, imgSmall } = this.view;
    if (!imgBig.visible && !imgSmall.visible) return UIHelper.showTips(Lang.y70);
    if (!ItemUtils.checkAndShowConsumeEnough(this.stake, 1, 1, click)) return;
    this.deal(false, 0, 0, imgBig.visible);
  }

  protected override showOutcome({ dice, reward }: CmdSilkRoadDealEventRspMsg) {
    const { view } = this;
    const [left, right] = [dice?.left ?? 1, dice?.right ?? 1];
    view.btnDice.visible = view.btnGiveUp.visible = view.boxStake.visible = false;
    view.imgLeft.skin = `ui/silkRoad/sczl_cdx_0${left}.png`;
    view.imgRight.skin = `ui/silkRoad/sczl_cdx_0${right}.png`;
    showGains(reward);
    Tween.to(view.imgDice, BESIDE, LIFTS, { ease: 'circOut', complete: () => this.showResult(left + right) });
  }

  private showResult(sum: number) {
    const { view, rewardRow } = this;
    if (!rewardRow) return;
    const isRight = sum > MOST_OF_SMALL === view.imgBig.visible;
    const [gift] = ItemUtils.design2itemList(isRight ? rewardRow.reward : rewardRow.reward1);
    view.lbResult.text = StringUtil.format(isRight ? Lang.y89 : Lang.y88, gift?.itemName ?? '');
    view.lbResult.color = isRight ? RIGHT : WRONG;
    view.imgResult.skin = gift?.getItemIcon() ?? '';
    view.lbCount.text = `×${MathUtil.brief(gift?.count ?? 0)}`;
    view.boxResult.visible = true;
  }

  override onClose() {
    Tween.clearAll(this.view.imgDice);
    super.onClose();
  }
}
