/** Dialog after a lost battle: shows the rewards, if any, and links to features that make the player stronger. */
import { ELimitCustom } from '../../../core/defs/ELimitCustom';
import { eGetWay } from '../../../core/defs/eGetWay';
import { FightType } from '../../../core/defs/FightType';
import { MainlineAutoFightState } from '../../../core/defs/MainlineAutoFightState';
import { NotifyName } from '../../../core/defs/NotifyName';
import { ResultType } from '../../../core/defs/ResultType';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { FightLoseViewUI } from '../../../gen/ui/ui/fight/FightLoseViewUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { FightProxy } from '../../../model/fight/FightProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { LimitGiftProxy } from '../../../model/limitGift/LimitGiftProxy';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { GainedItemBox } from '../item/item/GainedItemBox';
import { BattleResult } from './BattleResult';
import { FightWayItem } from './item/FightWayItem';
import { showRewards } from './rewardCells';

declare global {
  interface ScreenArgs {
    /**
     * The battle type decides in `onInitUI` whether the dialog may close by itself.
     */
    FightLoseView: readonly [type: FightType];
  }
}

/** Height of a link to another feature, and height of the space below all links, in layout pixels. */
const ROW = 80;
const FOOT = 190;
/** Vertical positions of the heading and the list of links: in a dialog without rewards, and in one with rewards. */
const [ALONE, BELOW] = [
  [398, 460],
  [595, 657],
];
/**
 * Milliseconds until the dialog closes by itself after a lost main line battle in automatic play.
 */
const AUTO_CLOSE = 1500;

export class FightLoseView extends BattleResult<FightLoseViewUI> {
  static override readonly NAME = 'FightLoseView';
  override readonly layout = FightLoseViewUI;

  override onInitUI() {
    const { view } = this;
    const { boxReward, listReward, boxWays, listWays } = view;
    // Drops the link to the first recharge where recharging is hidden. This has to come before the
    // layout below, which counts the links that remain.
    const ways = GameUtil.getConstantRefNumbers('FightLoseViewBeStrongWay').filter(
      (way) => !SdkUtils.hideRecharge || way !== eGetWay.DyFirstRecharge,
    );
    const items = ItemUtils.server2itemList(FightProxy.re.fightReward);
    // Without rewards, the heading and the list of links move up to fill the gap.
    boxReward.visible = listReward.visible = items.length > 0;
    if (items.length) showRewards(listReward, items, GainedItemBox);
    [boxWays.top, listWays.top] = items.length ? BELOW : ALONE;
    // There is one gap fewer than there are links. `Math.max` keeps an empty list at height 0
    // instead of minus one gap. With 3 links and a `spaceY` of 10, the list is 80 * 3 + 10 * 2 =
    // 260 high.
    listWays.height = ROW * ways.length + listWays.spaceY * Math.max(0, ways.length - 1);
    GameUtil.setList(listWays, ways, FightWayItem);
    // Needs the `top` and `height` set above. The 260 pixels of the example give 657 + 260 + 190 =
    // 1107 with rewards, and 460 + 260 + 190 = 910 without.
    view.height = (listWays.top ?? 0) + listWays.height + FOOT;
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    MusicManager.ins().playSound('zhandoushibai');
    const [type] = this.getArgs<'FightLoseView'>();
    const auto = MainLineAutoFightMgr.it;
    // Other defeats start no timer, so the dialog stays until the player closes it.
    if (type !== FightType.mainline || !auto.canAutoFight) return;
    // The failure is recorded even if `inMainLineView` is true. That flag only prevents the timer.
    auto.autoState = MainlineAutoFightState.Fail;
    if (!auto.inMainLineView) this.autoClose(AUTO_CLOSE);
  }

  override finalClose() {
    ViewMgr.it.popByName('FightView');
    EventCenter.eventAll(NotifyName.FIGHT_OVER, ResultType.lose);
    // Cleared only after `FIGHT_OVER` has been sent. `onInitUI` reads this field, so rewards left
    // here could show up in the dialog of a later defeat.
    FightProxy.re.fightReward = undefined;
    LimitGiftProxy.re.activationGift(ELimitCustom.Custom20);
  }
}
