/**
 * Screen of the egg machine (幸运扭蛋机), where all players draw prizes from the same stock. Shows the prizes, how many are
 * left, and who has won some.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { EggMachineViewUI } from '../../../gen/ui/ui/eggMachine/EggMachineViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { controlOf } from '../../../mg/view/common/controlOf';
import { opens } from '../../../mg/view/common/opens';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { EggMachineProxy, type EggMachineRewardRef, JACKPOT } from '../../../model/eggMachine/EggMachineProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { showGains } from '../../../model/item/showGains';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdBuyType, CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { showStack } from '../common/component/showStack';
import { countDown } from '../common/countDown';

/** Number of eggs in the layout. Each shows one prize. */
const EGGS = 12;

/**
 * Looks up the activity once, in onInitUI, and builds the draw buttons, eggs and stock from its
 * tables. Later server messages refresh only the stock through reactions; the eggs, prices and
 * winners' records keep what they showed on opening.
 */
export class EggMachineView extends BaseActivityMediator<EggMachineViewUI> {
  static override readonly NAME = 'EggMachineView';
  static override readonly fnId = eFnId.EggMachine;
  override readonly layout = EggMachineViewUI;

  /**
   * Stays undefined if the player has no activity of this type. The getters and reactions have to
   * cope with that.
   */
  private activity: DynamicActivityVO | undefined;

  override getActivityType() {
    return CmdEnumActivityType.EggMachine;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { view } = this;
    // Takes the first activity if there are several. With none, the screen closes and the rest of
    // the setup is skipped, since it needs the activity's tables.
    [this.activity] = DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.EggMachine);
    if (!this.activity) return this.autoClose(0);
    const [config] = this.activity.rows('eggMachineConfigRef');
    view.imgPond.skin = view.imgPond2.skin = PathUtil.getItem(config.pondType);
    view.lbAdd.text = String(config.addPondNum);
    this.prepare(view.btnOne, view.imgOne, view.lblOne, config.oneTimeCost, CmdBuyType.One_Times);
    this.prepare(view.btnTen, view.imgTen, view.lblTen, config.tenTimesCost, CmdBuyType.Ten_Times);
    opens(view.btnReward, 'EggMachineReward', () => this.prizes);
    this.showEggs();
    this.showStock();
    // The fallback text invites the player to draw first. It replaces an empty record text as well
    // as a missing one.
    ToolHtmlText.setHtml(view.lbRecords, EggMachineProxy.re.getPrizeRecords() || '还没有人抽过，来扭第一颗吧');
    this.showTime(this.activity);
    // Records today's visit under the name that the badge checks, so the badge goes out until the
    // next day. It comes after the early return, so a screen that closes for lack of an activity
    // doesn't count as a visit.
    CommonProxy.re.saveSameDayFirst(CommonName.EggMachine);
  }

  private get prizes(): readonly EggMachineRewardRef[] {
    return this.activity?.rows('eggMachineRewardRef') ?? [];
  }

  /** Sets up a button that draws one prize or ten, and shows its price. */
  private prepare(button: Node, icon: Image, label: Label, price: string, type: CmdBuyType) {
    // Only the first item of the price is used, both for the label and for the check below, so a
    // price has to consist of a single item.
    const [cost] = ItemUtils.design2itemList(price);
    showStack(icon, label, cost);
    button.on(NodeEvent.Tap, this, async (event: PointerEvent) => {
      // Without enough of the item, no request is sent.
      if (!ItemUtils.checkAndShowConsumeEnoughWithLog([cost], event)) return;
      const reward = await EggMachineProxy.re.sendEggMachineBuy(this.getActivityId(), type).catch(() => null);
      // Shows nothing if the request has failed, because the player has already seen the reason.
      if (reward) showGains(reward);
    });
  }

  /**
   * Puts the prizes marked with showReward into egg0 to egg11, in table order. Eggs without a
   * prize are hidden, and marked prizes after the twelfth don't appear here.
   */
  private showEggs() {
    const shown = this.prizes.filter(({ showReward }) => showReward);
    for (let index = 0; index < EGGS; index++) {
      const egg = controlOf(this.view, `egg${index}`);
      const row = shown[index];
      egg.visible = !!row;
      if (!row) continue;
      const [item] = ItemUtils.design2itemList(row.reward);
      // The children are found by name, so bg, icon and rate have to exist in each egg of the
      // layout.
      (egg.getChildByName('bg') as Image).skin = item.qualitySkin;
      (egg.getChildByName('icon') as Image).skin = item.getItemIcon();
      // The rate is a fraction: 0.05 stands for 5 percent.
      const share = `${MathUtil.toFixed(100 * row.rewardRate, 2)}%`;
      // A jackpot shows the chance to win it, other prizes show their amount.
      (egg.getChildByName('rate') as Label).text = row.rewardType === JACKPOT ? share : item.getBriefCount();
      egg.on(NodeEvent.Tap, this, (event: PointerEvent) => ItemUtils.showCustomItemDetailWithLog(item, event));
    }
  }

  /**
   * Shows the pond and the eggs that are left. The total is the sum of the counts in the prize
   * table, while the number left comes from the proxy, so calling this again after a server
   * message is enough to update the display.
   */
  private showStock() {
    const { lbPond, lbStock, barStock } = this.view;
    const total = this.prizes.reduce((sum, { count }) => sum + count, 0);
    const left = EggMachineProxy.re.getEggSurplusNum();
    lbPond.text = MathUtil.brief(longToNumber(EggMachineProxy.re.getEggMachineInfo()?.leftPond?.count));
    lbStock.text = `${left}/${total}`;
    // With 30 of 120 eggs left the bar stands at 0.25. An empty prize table gives a total of 0,
    // and dividing by 1 instead avoids NaN.
    barStock.value = left / (total || 1);
  }

  /**
   * Passes the end time as a function, so that countDown can read it from the activity again. The
   * running text and the final text start with the same words.
   */
  private showTime(activity: DynamicActivityVO) {
    const textOf = (left: number) => Lang.m286 + TimerUtils.leftTime(left);
    countDown(this.view.lbTime, () => activity.endTime, Lang.m286 + Lang.p181, textOf);
  }

  protected override readonly reactions = onAny(
    [CmdCode.EggMachineInfo, CmdCode.EggMachineBuy, CmdCode.EggMachineChangeBc],
    () => {
      // A message can arrive while a screen without an activity is still closing.
      if (this.activity) this.showStock();
    },
  );
}
