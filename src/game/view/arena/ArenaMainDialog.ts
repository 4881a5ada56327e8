/**
 * Screen of the arena (竞技场): shows the best player, the player's own rank and hourly reward, and opponents to fight.
 */
import { VipLevelRefMgr } from '../../../core/config/VipLevelRefMgr';
import { VipModuleChallengeCountRefMgr } from '../../../core/config/VipModuleChallengeCountRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Minute, Second } from '../../../core/defs/Constants';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eDestinyPrivigeEffect } from '../../../core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent, Shape, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ERPIconType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { ArenaMainDialogUI } from '../../../gen/ui/ui/arena/ArenaMainDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { opens } from '../../../mg/view/common/opens';
import type { ArenaPlayerVO } from '../../../model/arena/ArenaPlayerVO';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { ArenaRankRefMgr } from '../../../model/arena/ArenaRankRefMgr';
import { pendingReward } from '../../../model/arena/hourlyReward';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { DressHelper } from '../../../model/dress/DressHelper';
import { FightProxy } from '../../../model/fight/FightProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { SysLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { countDown } from '../common/countDown';
import { arenaCtrl } from './arenaCtrl';
import { emblemOf, hourlyItem } from './hourlyItem';
import { ArenaEnemyItem } from './item/ArenaEnemyItem';
import { buyTickets } from './tickets';

/**
 * Opening the screen only sends a request; the content is drawn by the handlers in `reactions`
 * when messages arrive. `ArenaInfo` leads to `refresh`, which copies the player's data into
 * fields, and then to `match`, which uses the partition found there to request opponents. From
 * then on, `tick` works out the pending reward each second from the same fields until the reward
 * stops growing. The opponent list is hidden when a battle starts and returns with the next
 * `ArenaMatch`.
 */
const TICKET = eItem.HOUSE_CONTRACT;
const REFRESH_PAUSE = 5 * Second;
/**
 * Replaces the countdown when no time is left, which means that the reward has stopped growing.
 */
const FULL = '00:00:00';
const TOP = -90;

export class ArenaMainDialog extends BaseMediator<ArenaMainDialogUI> {
  static override readonly NAME = 'ArenaMainDialog';
  static override readonly fnId = eFnId.arena;
  override readonly layout = ArenaMainDialogUI;

  /**
   * Undefined until `refresh` first finds player data; `tick` does nothing before that.
   */
  private _vo: ArenaPlayerVO | undefined;
  /**
   * Partition of the player's current rank, set by `refresh`. While it is undefined, neither
   * `match` nor `drawOthers` sends a request.
   */
  private _rankingLayerNumber: ReturnType<ArenaRankRefMgr['layerNumber']>;
  /**
   * Reward for one hour at the current rank, with the destiny bonus already multiplied in. `tick`
   * uses its count as the hourly amount.
   */
  private _itemVO: ItemVO | undefined;
  /** The arena reward grows every hour until the player claims it, but stops growing after this many milliseconds. */
  private window = 0;
  /** Amount of the hourly reward that the player can claim now. */
  private _labCur = 0;
  /** Amount of the hourly reward that the player could claim at the previous tick. */
  private _labLast = 0;

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTitle, view.boxRes, view.boxLeft, view.boxRight, view.boxStage, view.boxFoes];
    view.btnShop.visible = !SdkUtils.hideRecharge;
    view.btnShop.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ShopProxy.re.openShopViewById(eShopId.ArenaShop, ArenaMainDialog.NAME, null, event),
    );
    opens(view.btnRank, 'RankMain', () => ({ tabIndex: 0, subArgs: CmdRankType.arena }));
    opens(view.btnReport, 'ArenaWarreportDialog');
    view.boxTicket.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ItemUtils.showCustomItemDetailWithLog(new ItemVO(TICKET), event),
    );
    view.btnAdd.on(NodeEvent.Tap, this, buyTickets);
    view.boxReward.on(NodeEvent.Tap, this, this.claim);
    view.btnRefresh.on(NodeEvent.Tap, this, this.drawOthers);
    view.viewRes1.dataSource = eItem.DIAMONDS;
    view.viewRes2.dataSource = eItem.ARENA_CURR;
    view.imgTicket.skin = new ItemVO(TICKET).getItemIcon();
    view.restore.setData(TICKET);
    // Both wait for data: `tick` reveals `imgReady` when there is something to claim, and
    // `showOpponents` reveals the list.
    view.imgReady.visible = view.list.visible = false;
    this.drawGauge();
    this.setMusic(eBackgroundMusic.Arena);
    RPMgr.setNode(view.btnReport, arenaCtrl.path('report'), ERPIconType.NewIcon);
    ArenaProxy.re.send2101();
  }

  /**
   * Registers a function instead of a button, because the opponents' cells exist only after the
   * server has answered. The button is looked up at each call and can be undefined.
   */
  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid68, () => {
      const [first] = this.view.list.cells as ArenaEnemyItem[];
      // The list is hidden until the server has sent the opponents. Only a visible list without opponents is an error.
      if (!first && this.view.list.visible) SysLog.error('The new-player guide finds no opponent in the arena');
      return first?.btnFight;
    });
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.ArenaInfo]: () => {
      // Must run before `match`, which takes the partition for its request from the field that
      // `refresh` sets.
      this.refresh();
      return this.match();
    },
    [CmdCode.ArenaTakeReward]: () => {
      this.refresh();
      // Hidden here directly, because `tick` touches this mark only when the amount changes
      // between zero and more than zero.
      this.view.imgReady.visible = false;
    },
    // The battle covers this screen now. After the battle, the server chooses new opponents.
    [CmdCode.ArenaChallenge]: () => {
      this.view.list.visible = false;
    },
    [CmdCode.ArenaMatch]: () => this.showOpponents(),
    [CmdCode.ArenaFastChallenge]: (reply) => DialogViewManager.ins().push('ArenaFastRewardDialog', [reply]),
    [NotifyName.FIGHT_OVER]: () => this.refresh(),
    [CmdCode.ArenaRankBc]: () => this.onMoved(),
    ...onAny([CmdCode.ItemBc, CmdCode.VipBuyModuleChallengeCount], () => this.showTickets()),
  };

  /** Updates the screen after an attack by another player. After the player's own attack, `FIGHT_OVER` does that. */
  private onMoved() {
    if (FightProxy.re.isRequestFight) return;
    this.refresh();
    ArenaProxy.re.lookAgain();
  }

  // ---- player's rank, tickets and best player

  private refresh() {
    // Stops the ticking before the check for player data, so no timer goes on without data. With
    // data, the loop starts afresh below, even if `tick` had stopped itself.
    timer.clear(this, this.tick);
    const { vo, topInfo } = ArenaProxy.re;
    if (!vo) return;
    const { view } = this;
    const partition = ArenaRankRefMgr.it.layerNumber(vo.currRank);
    this._vo = vo;
    this._rankingLayerNumber = partition;
    const vipLevel = VipLevelRefMgr.it.getVipLevelRefById(GlobalData.player.vipLevel);
    // The table holds minutes: 480 of them give 28,800,000 ms, or 8 hours. Without an entry for
    // the VIP level the window is 0.
    this.window = (vipLevel?.arenaPointCanRewardMaxMinutes ?? 0) * Minute;
    this._itemVO = hourlyItem(vo.currRank);
    const factor = DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige2);
    // Changes the count in place, so `hourlyItem` has to return a new item on each call; a shared
    // one would grow with every refresh. A count of 20 and a factor of 1.5 give 30, while a factor
    // of 0 keeps the base amount.
    if (this._itemVO && factor > 0) this._itemVO.count *= factor;
    this.showTickets();
    this.showTop(topInfo?.nickName ?? '', topInfo?.clothingRefId ?? []);
    view.imgReward.skin = this._itemVO?.getItemIcon() ?? '';
    view.lbHourly.text = `${this._itemVO?.count ?? 0}/${Lang.p149}`;
    view.lbPower.text = MathUtil.brief(vo.power);
    view.lbRank.text = String(vo.currRank);
    view.lbPartition.text = partition?.ref.buildingName ?? '';
    view.imgEmblem.skin = partition ? emblemOf(partition.ref.refId) : '';
    timer.loop(Second, this, this.tick);
    // Runs one tick directly, so the new values don't have to wait for the timer.
    this.tick();
  }

  private showTop(name: string, clothes: readonly number[]) {
    const { boxModel, boxStage, lbTopName } = this.view;
    lbTopName.text = name;
    boxModel.visible = false;
    this.setFemaleBg(clothes, this.view.getChildIndex(boxStage));
    DressHelper.putModelWithClothes(boxModel, clothes, () => {
      // The model can finish loading after the dialog has closed, so the callback leaves a closed
      // view alone.
      if (!this._isClose) boxModel.visible = true;
    });
  }

  /**
   * Also runs without `refresh` when items or bought challenges change, so it reads the current
   * values itself. With 3 tickets and a limit of 5 the label shows `3/5`; a missing table entry
   * counts as a limit of 0.
   */
  private showTickets() {
    const { vipLevel } = GlobalData.player;
    const limit = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(vipLevel, TICKET)?.restoreLimit;
    this.view.lbTicket.text = `${ItemUtils.getResItemNum(TICKET)}/${limit ?? 0}`;
  }

  // ---- hourly reward

  private drawGauge() {
    // Builds the gauge from two discs of the same size: a dark one in the parent, which stays
    // whole, and a light one inside `boxGauge`, which the mask cuts to the filled share. Each call
    // adds two more shapes, so it must run once per view.
    const { boxGauge } = this.view;
    const radius = boxGauge.width / 2;
    const disc = (color: string) => new Shape().pos(radius, radius).drawCircle(0, 0, radius, { fill: color });
    // This disc lies in the parent's coordinates, so a second `pos` replaces the one set in
    // `disc`. For a box at x 40 with a width of 100, the centre is at 90.
    boxGauge.parent?.addChildAt(disc('#5a1a12').pos(boxGauge.x + radius, boxGauge.y + radius), 1);
    boxGauge.addChild(disc('#ffd977'));
    GameUtil.setCircleMask(boxGauge, 0, TOP);
  }

  /**
   * Calculates everything from the server time instead of counting down, so late or skipped ticks
   * cause no drift.
   */
  private tick() {
    if (!this._vo) return;
    const { view, window, _vo: vo } = this;
    const { lastRewardTime = 0, autoRewardTime = 0, autoRewardsCount } = vo;
    const times = { lastRewardTime, autoRewardTime, autoRewardsCount };
    const { left, amount } = pendingReward(times, this._itemVO?.count ?? 0, window, TimerUtils.serverTime);
    // Nothing changes any more after the window has run out, so the timer stops. The `refresh`
    // after a claim starts it again.
    if (!left) timer.clear(this, this.tick);
    view.lbTime.text = left ? TimerUtils.leftTimer(left, 'hh:mm:ss') : FULL;
    // With a window of 8 hours and 5.5 hours left, the gauge is filled to 2.5 / 8 = 0.3125. A
    // window of 0 gives an empty gauge instead of a division by zero.
    GameUtil.setCircleMask(view.boxGauge, window ? (window - left) / window : 0, TOP);
    this._labCur = amount;
    view.lbPending.text = MathUtil.brief(amount);
    // Compares two booleans, since `>` binds more tightly than `!==`. A step from 0 to 20 shows
    // the mark, and one from 20 to 40 leaves it as it is.
    if (amount > 0 !== this._labLast > 0) view.imgReady.visible = amount > 0;
    this._labLast = amount;
  }

  /**
   * Relies on the amount from the latest tick and doesn't reset it. The amount changes only with
   * new data from the server, so a failed request leaves the display intact.
   */
  private claim() {
    if (this._labCur <= 0) return;
    ArenaProxy.re.send2104();
  }

  // ---- opponents

  private match() {
    const partition = this._rankingLayerNumber;
    if (partition) ArenaProxy.re.send2105(partition.ref.refId, true);
  }

  private showOpponents() {
    const { list } = this.view;
    const opponents = ArenaProxy.re.arenaPlayerVOs;
    list.visible = true;
    list.itemRender = ArenaEnemyItem;
    list.renderHandler = (cell: ArenaEnemyItem, index: number) => {
      cell.setData(opponents[index]);
      cell.showAnimation(index, true);
    };
    // The list gets a copy and so doesn't hold the proxy's own array. It comes last, when the item
    // type and renderer are already in place.
    list.array = [...opponents];
  }

  /** Requests new opponents, and disables the refresh button for a few seconds. */
  private drawOthers() {
    // Without a partition `match` would send nothing, so the button isn't disabled either.
    if (!this._rankingLayerNumber) return;
    this.match();
    this.rest(true);
    // Rounds up, so 4,200 ms are shown as 5, and 0 appears only when the pause is over.
    const seconds = (left: number) => String(Math.ceil(left / Second));
    countDown(this.view.lbRefresh, TimerUtils.serverTime + REFRESH_PAUSE, () => this.rest(false), seconds);
  }

  private rest(isResting: boolean) {
    const { btnRefresh, imgRefresh, lbRefresh } = this.view;
    btnRefresh.disabled = lbRefresh.visible = isResting;
    imgRefresh.visible = !isResting;
  }
}
