/**
 * Screen of a lucky wheel (幸运转盘), which players spin for prizes. Spins also count in a cross-server contest, which the
 * player can open from here.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { LuckyTurnMainUI } from '../../../gen/ui/ui/luckyTurn/LuckyTurnMainUI';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CommonName } from '../../../model/common/CommonName';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { LuckyTurnProxy } from '../../../model/luckyTurn/LuckyTurnProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { type CmdBuyType, CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { openContest, openContestPacks, openContestRewards } from '../activity/openContest';
import { placePicture } from '../activity/placePicture';
import { WheelDialog } from './WheelDialog';

/**
 * The argument is the id of the activity. All the lookups of this screen start from it.
 */
declare global {
  interface ScreenArgs {
    LuckyTurnMain: string;
  }
}

/**
 * Supplies the data that `WheelDialog` draws and adds the title, the pictures, the counters and
 * the contest buttons. The lookups form a chain: the argument gives `activity`, its id gives
 * `wheel`, and `wheel` gives prices, prizes and free spins.
 */
export class LuckyTurnMain extends WheelDialog<LuckyTurnMainUI> {
  static override readonly NAME = 'LuckyTurnMain';
  static override readonly fnId = eFnId.LuckyTurn;
  override readonly layout = LuckyTurnMainUI;
  protected override readonly skipKey = CommonName.LuckyTurnCheck;

  override getActivityType() {
    return CmdEnumActivityType.LuckyTurn;
  }

  protected override get activity() {
    return DynamicActivityProxy.re.getActivityVOById(this.getArgs<'LuckyTurnMain'>() ?? '');
  }

  /**
   * Goes through the base's `getActivityId`, which reads `activity`. While the activity is
   * missing, the prices are undefined and the list of prizes is empty.
   */
  private get wheel() {
    return LuckyTurnProxy.re.getRefMgr(this.getActivityId());
  }

  protected override get prices() {
    return this.wheel?.getConfig();
  }

  protected override get prizes() {
    return this.wheel?.getLotteryRefs() ?? [];
  }

  /**
   * Counts used spins, not those left. Without data it is 1, which the base takes as no free spin.
   */
  protected override get freeCount() {
    return this.wheel?.turns?.dailyFreeCount ?? 1;
  }

  protected override send(activityId: string, buyType: CmdBuyType) {
    LuckyTurnProxy.re.sendLuckyTurnDigs(activityId, buyType);
  }

  /**
   * The base method comes last, because it also draws the wheel for the first time through
   * `update`.
   */
  override onInitUI() {
    const { view } = this;
    // The contest is looked up on each tap, so config that arrives after opening is still used.
    const rank = () => LuckyTurnProxy.re.getDynamicActivityRank(this.wheel?.getConfig()?.kfRefId ?? 0);
    view.btnRank.on(NodeEvent.Tap, this, () => openContest(rank()));
    view.btnGift.on(NodeEvent.Tap, this, () => openContestPacks(rank()));
    view.btnRankGift.on(NodeEvent.Tap, this, () => openContestRewards(rank()));
    super.onInitUI();
  }

  /**
   * Runs when the screen opens and after each message in `reactions`. The title and the rules are
   * set even without config; the rest waits until config is there.
   */
  protected override update() {
    super.update();
    const { view, wheel } = this;
    const config = wheel?.getConfig();
    view.lbTitle.text = wheel?.info?.activityName ?? '';
    // This screen serves two wheels, and each has its own rules. The config tells which of them is
    // open.
    view.rules.sysId = config?.fnRefid === eFnId.LuckyTurn159 ? eSysType.luckyTurn159 : eSysType.luckyTurn;
    if (!config) return;
    // A title picture replaces the text, so the text is hidden only if the config names a picture.
    view.lbTitle.visible = !config.imgTitle;
    if (config.imgTitle) view.imgTitle.skin = config.imgTitle;
    const [item] = ItemUtils.design2itemList(config.tenItemCost);
    view.imgWheel.skin = config.imgBg;
    placePicture(view.imgBig, config.spine, config.pos);
    // Shows what is left of the limit. With a `maxNum` of 100 and a `diamondCount` of 30, the text
    // gets 70.
    view.lbDiamondNum.text = StringUtil.format(Lang.x234, config.maxNum - (wheel?.turns?.diamondCount ?? 0));
    // Shows how many the player owns of the item that ten spins cost, not how many they cost.
    view.lbitemNum.text = StringUtil.format(Lang.x242, item?.getBagCount() ?? 0);
  }

  /**
   * News about the wheel or about items redraws everything, because both can change the prices and
   * the counters.
   */
  protected override readonly reactions: Reactions = {
    ...drawsAt([CmdCode.LuckyTurnInfo, CmdCode.ItemBc], () => this.update()),
    // Starts the animation or shows the gains, then redraws the counters without waiting for the
    // hand to stop. A reply for another wheel is ignored by `onTurned`, but the redraw still runs.
    [CmdCode.LuckyTurnDigs]: (reply) => {
      this.onTurned(reply);
      this.update();
    },
  };
}
