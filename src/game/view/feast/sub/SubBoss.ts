/**
 * Tab page about the merchant of the welcome feast: players bargain with him to earn score, or steal score from others.
 */
import { Day, Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, timer } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import type { CmdReceptionBossLog } from '../../../../gen/proto/reception_pb';
import { SubBossUI } from '../../../../gen/ui/ui/feast/sub/SubBossUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { opens } from '../../../../mg/view/common/opens';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { FeastProxy, windowOf } from '../../../../model/feast/FeastProxy';
import type { ReceptionBossRef } from '../../../../model/feast/receptionTables';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { countDown } from '../../common/countDown';
import { placeText } from '../../common/showRank';
import { askPrice } from '../askPrice';
import { ScoreItem } from '../item/ScoreItem';
import { avenge } from '../PlunderDialog';
import { feastPath, revengeOf } from '../RPFeastCtrl';

/** Width of the full price bar in layout pixels. The bar gets shorter when players bargain the price down. */
const BAR = 523;

/** Returns the time until the merchant comes. It is 0 or less while he is there. */
function untilStart(row: ReceptionBossRef) {
  // With a window from 12:00 to 14:00, 11:00 gives one hour and 13:00 gives minus one hour. At
  // 15:00 the window is over, so a day is added: 12 - 15 + 24 = 21 hours until the next visit.
  const [start, end] = windowOf(row);
  const now = TimerUtils.serverTime;
  return start - now + (end <= now ? Day : 0);
}

/**
 * Switches between a waiting view and a bargaining view. Opening the tab only asks the server for
 * the merchant's data; the replies listed in the reactions call draw(), which picks the view.
 * While waiting, watch() checks each second whether he has come and then requests his data, which
 * leads back to draw(). The buttons send commands and leave the redrawing to the replies.
 */
export class SubBoss extends BaseSubMediator<SubBossUI> {
  static override readonly NAME = 'SubBoss';
  override readonly layout = SubBossUI;

  /**
   * False if the merchant's price had already been bargained down to 0 when this page opened. The page then waits for
   * his next visit.
   */
  private isAlive: boolean | undefined;
  /**
   * Set by showRobbery() and read by the tap handler of the revenge button, so the button acts on
   * the robbery being shown.
   */
  private robbery: CmdReceptionBossLog | undefined;

  override onInitUI() {
    const { view } = this;
    const row = FeastProxy.re.getCurBossRefByTime();
    view.imgWho.skin = row ? PathUtil.getPaintingLargeBase(row.imgTalentBg) : '';
    view.lbDesc.text = row?.desc ?? '';
    view.joinItem.setData(ItemUtils.design2itemList(row?.joinReward)[0]);
    view.lastItem.setData(ItemUtils.design2itemList(row?.lastReward)[0]);
    view.btnTalk.on(NodeEvent.Tap, this, this.talk);
    view.btnSkip.on(NodeEvent.Tap, this, this.skip);
    view.btnBuyLoot.on(NodeEvent.Tap, this, this.buyLoot);
    view.btnAvenge.on(NodeEvent.Tap, this, () => avenge(this.robbery));
    opens(view.btnRank, 'BossRankDialog');
    opens(view.btnRevenge, 'RevengeDialog');
    RPMgr.setNode(view.btnTalk, feastPath('boss', 'battle'));
    RPMgr.setNode(view.btnRevenge, feastPath('boss', 'revenge'));
  }

  override byTabChanged() {
    const row = FeastProxy.re.getCurBossRefByTime();
    // Nothing is drawn here. The page fills when the reply arrives.
    if (row) FeastProxy.re.sendReceptionBossInfo(row.refId);
  }

  // ---- waiting for the merchant, and bargaining

  private draw() {
    const { re } = FeastProxy;
    // Decided once, at the first draw. If the price reaches 0 later, the value stays true and the
    // bargaining view remains open with its button disabled. Only watch() turns false into true.
    this.isAlive ??= this.health > 0;
    const row = this.isAlive ? re.getCurBossRefByTime() : re.getCurBossRefbyAll();
    if (!row) return;
    const isRunning = re.getTime() > 0;
    const isHere = isRunning && this.isAlive && untilStart(row) <= 0;
    const { boxFight, boxWaiting, imgWaiting, imgWho, lbDesc } = this.view;
    for (const node of [boxFight, imgWho, lbDesc]) node.visible = isHere;
    for (const node of [boxWaiting, imgWaiting]) node.visible = !isHere;
    // Stops the old check before either view is chosen, so it doesn't run on during bargaining or
    // after the feast.
    timer.clear(this, this.watch);
    if (isHere) return this.drawFight();
    if (!isRunning) {
      this.view.lbWaiting.text = Lang.p510;
      return;
    }
    timer.loop(Second, this, this.watch);
    // Checks at once as well, without waiting for the first tick.
    this.watch();
  }

  private get health() {
    return FeastProxy.re.getBoss()?.hp ?? 0;
  }

  /** Loads the merchant's data as soon as he has come. */
  private watch() {
    const row = FeastProxy.re.getCurBossRefbyAll();
    // Stays idle until the start has passed. At exactly 0 it waits for one more tick.
    if (!row || untilStart(row) >= 0) return;
    // Has to be set before the reply comes, because draw() keeps a false value and would go on
    // showing the waiting view.
    this.isAlive = true;
    // Ends the loop so that the request goes out once and not every second.
    timer.clear(this, this.watch);
    FeastProxy.re.sendReceptionBossInfo(row.refId);
  }

  private drawFight() {
    const { view, health } = this;
    const { re } = FeastProxy;
    // The defaults cover missing merchant data. With hpMax at 1, the bar's width becomes 0 instead
    // of the result of dividing 0 by 0.
    const { hpMax = 1, rank = -1, score = 0, scores = [], lootCount = 0 } = re.getBoss() ?? {};
    // Health of 300 out of 1200 gives 0.25 * 523 = 130.75 pixels.
    view.imgBar.width = (health / hpMax) * BAR;
    view.lbPrice.text = `${Lang.p996}${MathUtil.brief(health)}`;
    this.showWindow();
    this.showCooldown();
    this.showRobbery();
    view.lbRank.text = placeText(rank);
    view.lbScore.text = String(score);
    // Sorts a copy, because sort() would otherwise reorder the array held in the shared merchant
    // data.
    GameUtil.setList(
      view.listScore,
      [...scores].sort((a, b) => a.rank - b.rank),
      ScoreItem,
    );
    const { lootCost = '', lootFree = 0 } = re.getConfigRef() ?? {};
    const [ticket] = ItemUtils.design2itemList(lootCost);
    const tickets = ticket ? ItemProxy.re.getCount(ticket.itemRefId) : 0;
    const isFree = lootCount < lootFree;
    // With 3 free robberies, one used shows 1/3. Once 3 are used, the tickets count instead: 3
    // used and 2 tickets show 3/5.
    view.lbLoots.text = `${lootCount}/${isFree ? lootFree : lootCount + tickets}`;
    // More robberies are offered for sale only when both the free ones and the tickets are used
    // up.
    view.btnBuyLoot.visible = !isFree && !tickets;
    view.btnTalk.disabled = !health;
    view.btnTalk.skin = health ? 'ui/feast/jfy_26.png' : 'ui/feast/jfy_26_1.png';
  }

  private showWindow() {
    const row = FeastProxy.re.getCurBossRefByTime();
    // When the window closes, draw() runs again and decides anew what the page shows.
    if (row) countDown(this.view.lbWindow, windowOf(row)[1], () => this.draw());
  }

  /** Server time from which the player can bargain with the merchant again. */
  private get readyTime() {
    const { re } = FeastProxy;
    // atkCD is in seconds: with 30, the player can bargain again 30 seconds after the last
    // attempt.
    return Number(re.getBoss()?.lastAtkTime ?? 0) + (re.getCurBossRefByTime()?.atkCD ?? 0) * Second;
  }

  private showCooldown() {
    const { health } = this;
    const { boxCooldown, lbCooldown, btnSkip } = this.view;
    // Set before the countdown starts, because its callback changes both again: the box then stays
    // visible with a closing text, and the skip button goes away.
    boxCooldown.visible = btnSkip.visible = health > 0;
    countDown(lbCooldown, this.readyTime, () => {
      lbCooldown.text = health ? Lang.w152 : Lang.w160;
      boxCooldown.visible = true;
      btnSkip.visible = false;
    });
  }

  /** Shows the latest robbery that the player can avenge, if there is one. */
  private showRobbery() {
    const { boxRevenge, imgHead, lbRobber, lbLost } = this.view;
    this.robbery = revengeOf();
    boxRevenge.visible = !!this.robbery;
    if (!this.robbery) return;
    const { atkAvatar, atkName, score } = this.robbery;
    imgHead.skin = PathUtil.getHeadImgUrl(atkAvatar);
    lbRobber.text = atkName;
    lbLost.text = `${score}${Lang.p19}`;
  }

  // ---- buttons

  private talk() {
    const row = FeastProxy.re.getCurBossRefByTime();
    if (!row) return;
    // Uses the same time as the countdown on the page, so the tip and the display agree.
    if (this.readyTime > TimerUtils.serverTime) return UIHelper.showTips(Lang.w165);
    FeastProxy.re.sendReceptionBossBattle(row.refId);
  }

  private skip() {
    const { re } = FeastProxy;
    const boss = re.getBoss();
    if (!boss) return;
    // The price rises by row: after 2 skips, row 3 is read. If that row has no cost, the command
    // is sent without asking.
    const cost = re.getCDCountRef(boss.atkCDCount + 1)?.cost;
    const send = () => {
      // Sends nothing if the waiting time has ended while the player was confirming the price.
      if (this.readyTime > TimerUtils.serverTime) re.sendReceptionBossRefreshAtkCd(boss.refId);
    };
    if (cost) askPrice(cost, Lang.w145, send);
    else send();
  }

  private buyLoot() {
    const { re } = FeastProxy;
    const boss = re.getBoss();
    if (!boss) return;
    // Robberies beyond the free ones count as bought: 5 used with 3 free gives 2, so row 3 holds
    // the next price. The button is visible only after the free ones are used, which keeps this
    // from being negative.
    const bought = boss.lootCount - (re.getConfigRef()?.lootFree ?? 0);
    askPrice(re.getLootCountRef(bought + 1)?.cost, Lang.w144, () => re.sendReceptionBossLootBuyCount(boss.refId));
  }

  // ---- notifications

  protected override readonly reactions = onAny(
    [
      CmdCode.ReceptionBossInfo,
      CmdCode.ReceptionBossInfoBc,
      CmdCode.ReceptionBossBattle,
      CmdCode.ReceptionBossLootOthers,
      CmdCode.ReceptionBossLootBuyCount,
      CmdCode.ReceptionBossRefreshAtkCd,
    ],
    () => this.draw(),
  );
}
