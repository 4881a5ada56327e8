/**
 * Screen with the rewards of a cross-server contest (跨服冲榜): one tab for the ranks of players, one for the ranks of
 * servers.
 */
import { Lang } from '../../../core/text/Lang';
import { Handler, NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DyRankActivityRewardViewUI } from '../../../gen/ui/ui/rankActivity/DyRankActivityRewardViewUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { isAwardTime, placesOfTier } from '../../../model/kfRankActivity/contestRules';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import type {
  KfGuildRankActivityConfigRef,
  KfRankActivityConfigRef,
  KfRankActivityServerRewardRef,
} from '../../../model/kfRankActivity/kfRankActivityTables';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { hasMedal, placeName } from '../common/showRank';
import { RankTierItem, type Tier } from '../rankActivity/item/RankTierItem';
import { KFChallengeRankPage } from './KFChallengeRankPage';

/**
 * Draws a claim button and a column of reward rows for the selected tab. `fill` builds the tabs,
 * selects one and so draws at once from what the proxy already holds, and then calls `fetch`; the
 * replies listed in `reactions` draw the tab again. `show` and `claim` contain no contest data
 * themselves: they go through protected getters such as `own`, `tiers` and `isTaken`, which a
 * subclass can override for another kind of contest. Most of these getters depend on `tabIndex`,
 * so a tab must be selected before they are read.
 */
type Config = KfRankActivityConfigRef | KfGuildRankActivityConfigRef;
type Args = readonly [activityId: string, config?: Config, tabIndex?: number];

declare global {
  interface ScreenArgs {
    KFChallengeRankGiftView: Args;
  }
}

const GAP = 12;
const TAB = 220;
const { KFTypePerson, KFTypeServer } = KFChallengeRankProxy;

export class KFChallengeRankGiftView extends KFChallengeRankPage<DyRankActivityRewardViewUI> {
  static override readonly NAME: string = 'KFChallengeRankGiftView';
  override readonly layout = DyRankActivityRewardViewUI;

  /**
   * Starts at -1 so that the first `select(0)` counts as a change and draws the tab. The getters
   * below test only for zero, so -1 would pass as the second tab if they were read before
   * `select`.
   */
  protected tabIndex = -1;
  protected readonly labels: readonly string[] = [Lang.t11, Lang.t12];

  protected fill() {
    const { view } = this;
    this.setTitle(Lang.t14);
    view.imgDone.visible = false;
    view.btnWay.label = '冲榜攻略';
    view.btnClaim.label = '领取奖励';
    view.btnWay.on(NodeEvent.Tap, this, this.openRanks);
    view.btnClaim.on(NodeEvent.Tap, this, this.claim);
    // Tabs are built before one is selected, because `select` sets the index on the finished tab
    // bar and draws.
    this.buildTabs();
    this.select(this.getArgs<'KFChallengeRankGiftView'>()[2] ?? 0);
    // Loads the ranks, which may be missing if the player comes from another feature, such as a prize draw.
    this.fetch();
  }

  private buildTabs() {
    const { tab, imgPanel, panel } = this.view;
    // The labels are set before the widths and red points, which are applied to `tab.items`. They
    // are joined by commas, so a label must not contain one itself.
    tab.labels = this.labels.join(',');
    tab.labelSize = 30;
    for (const item of tab.items) item.width = TAB;
    tab.selectHandler = Handler.build(this, this.select);
    imgPanel.top = 154;
    panel.top = 170;
    // Path and tab are matched by position, so `paths` must have the same order as `labels`.
    for (const [index, path] of this.paths.entries()) RPMgr.setNode(tab.items[index], path);
  }

  private select(index: number) {
    if (index === this.tabIndex) return;
    // Stored before the tab bar is changed. If that change calls this handler again with the same
    // index, the check above ends the second call.
    this.tabIndex = index;
    this.view.tab.selectedIndex = index;
    this.show();
  }

  /**
   * Also refreshes the claim button, because whether it is award time can change while the screen
   * stays open.
   */
  protected showLeft(text: string) {
    this.view.lbLeft.text = text;
    this.showClaim();
  }

  protected override readonly reactions = onAny(
    [CmdCode.KfRankActivityRankReward, CmdCode.KfRankActivityRankList],
    () => this.redraw(),
  );

  /**
   * Does nothing without an activity, which `show` needs for the award time and the reward rows.
   */
  protected redraw() {
    if (this.activity) this.show();
  }

  // ---- rewards by rank

  protected show() {
    const { view } = this;
    const { caption, place } = this.own;
    view.lbOwnTitle.text = `${caption}:`;
    view.lbRank.text = placeName(place);
    this.showClaim();
    // `show` runs again after each tab change and reply, so the old rows are removed first.
    // Otherwise the new rows would be laid over them.
    view.panel.destroyChildren();
    let y = 0;
    for (const tier of this.tiers) {
      const cell = new RankTierItem();
      cell.setData(tier);
      view.panel.addChild(cell).pos(0, y);
      // The height is read after `setData`, so it includes a change of size made there. With rows
      // 100 high, the positions are 0, 112 and 224.
      y += cell.height + GAP;
    }
  }

  private showClaim() {
    const { btnClaim } = this.view;
    btnClaim.visible = isAwardTime(this.activity);
    // Grey only changes the look here. A tap still reaches `claim`, which explains why there is
    // nothing to claim.
    btnClaim.gray = this.isTaken || !this.isInRank;
    RPMgr.setIcon(this.canClaim, btnClaim);
  }

  protected claim() {
    // The rank is checked first, so a player outside the ranks gets that message even if `isTaken`
    // is also true.
    if (!this.isInRank) return UIHelper.showTips(Lang.p174);
    if (this.isTaken) return UIHelper.showTips(Lang.p196);
    this.sendClaim();
  }

  // ---- data of a contest between players

  private get config() {
    return this.getArgs<'KFChallengeRankGiftView'>()[1];
  }

  /**
   * Falls back to 0 if the screen was opened without a config row. The requests and lookups then
   * use 0 as the id.
   */
  private get refId() {
    return this.config?.refId ?? 0;
  }

  private get type() {
    return this.tabIndex ? KFTypeServer : KFTypePerson;
  }

  private get board() {
    return KFChallengeRankProxy.re.getRankInfo(this.refId);
  }

  protected get paths(): readonly string[] {
    const { re } = KFChallengeRankProxy;
    return [re.getRPPathTabPerson(this.getActivityId()), re.getRPPathTabServer(this.getActivityId())];
  }

  /**
   * One request serves both tabs, because the board holds the player's entry as well as the
   * server's.
   */
  protected fetch() {
    void KFChallengeRankProxy.re.send2202(this.getActivityId(), [this.refId]);
  }

  protected get own(): { caption: string; place: number } {
    const { board } = this;
    return this.tabIndex
      ? { caption: Lang.t10, place: board?.selfServerInfo?.rank ?? 0 }
      : { caption: Lang.p599, place: board?.selfPersonInfo?.rank ?? 0 };
  }

  protected get tiers(): Tier[] {
    const { board, config, activity } = this;
    // Without a board the panel stays empty until the reply with the ranks triggers a redraw.
    if (!board) return [];
    const { re } = KFChallengeRankProxy;
    if (this.tabIndex) return re.getServerRewardRef(activity).map((row) => ({ row: rowOf(row), type: 0 }));
    // Row `index` stands for place `index + 1`: row 0 is place 1 and gets `personList[0]` as
    // holder. Rows whose number has no medal get no holder. This relies on the reward rows
    // starting with one row for each medal place.
    return re.getRewardRef(activity).map((row, index) => ({
      row: { ...rowOf(row), designation: row.designation },
      type: config && 'type' in config ? config.type : 0,
      holder: hasMedal(index + 1) ? board.personList[index] : undefined,
    }));
  }

  protected get isInRank() {
    return KFChallengeRankProxy.re.isInRank(this.refId, this.type, this.activity);
  }

  /**
   * True whenever the proxy says that the reward can't be collected, so `claim` tests `isInRank`
   * before it.
   */
  protected get isTaken() {
    return !KFChallengeRankProxy.re.canGetGift(this.refId, this.type);
  }

  protected get canClaim() {
    const { re } = KFChallengeRankProxy;
    const { activity, refId } = this;
    return this.tabIndex ? re.isActivityHasServerGift(activity, refId) : re.isActivityHasPersonGift(activity, refId);
  }

  protected sendClaim() {
    KFChallengeRankProxy.re.sendRankActivityRankReward(this.getActivityId(), this.type, this.refId);
  }

  protected openRanks({ target }: PointerEvent) {
    // `pushByName` takes no tap target, so the button is linked to the screen beforehand.
    BeMgr.it.bindView('KFChallengeRankRankView', BeTransVO.create(target));
    // The cast only satisfies the type checker. If this screen got no config row, the rank screen
    // gets undefined.
    const config = this.config as KfRankActivityConfigRef;
    ViewMgr.it.pushByName('KFChallengeRankRankView', [this.getActivityId(), this.tabIndex + 1, config]);
  }
}

/** Converts a data row with the reward for a range of ranks into the form that `RankTierItem` shows. */
export function rowOf(tier: KfRankActivityServerRewardRef) {
  // Other fields of the row, such as `designation`, are not copied. Callers that need them add
  // them to the result.
  const [rank1, rank2] = placesOfTier(tier);
  return { refId: tier.refId, rank1, rank2, reward: tier.reward };
}
