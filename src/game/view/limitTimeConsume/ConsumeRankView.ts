/** Base of an item contest's main screen. Players use special items, one or ten at a time, and see the leaderboard. */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { Handler, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import { RPMgr } from '../../../framework/RPMgr';
import type { ScreenName } from '../../../gen/screens';
import { LimitTimeConsumeRankViewUI } from '../../../gen/ui/ui/limitTimeConsume/LimitTimeConsumeRankViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import type { ScreenFor } from '../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemProxy } from '../../../model/item/ItemProxy';
import type { ItemVO } from '../../../model/item/ItemVO';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { placeText } from '../common/showRank';
import { KFChallengeRankListItem } from '../kfChallengeRank/item/KFChallengeRankListItem';
import { type ConsumeRank, leftText, periodText } from './ConsumeRank';

/**
 * Runs the main contest screen on top of a `ConsumeRank`, which supplies the data and sends the
 * requests. Opening the screen creates the rank, chooses an item, draws what is already known and
 * then fetches the leaderboard; server replies come back through `reactions` and redraw the parts
 * they affect. The chosen item is the state that the shop dialog, the use button and bag updates
 * share. Subclasses decide which rank is used and which dialogs open.
 */
const USES_AT_ONCE = 10;

/** Result of the shop dialog: the item that the player has chosen to use. */
export interface Chosen {
  vo: ItemVO;
}

export abstract class ConsumeRankView extends BaseActivityMediator<LimitTimeConsumeRankViewUI> {
  override readonly layout = LimitTimeConsumeRankViewUI;
  override readonly opensAnew = true;

  /**
   * Unset until `onInitUI` has run, and it stays unset if `makeRank` returns null. Code that can
   * run before then has to check it.
   */
  protected rank!: ConsumeRank;
  protected tab = 0;
  private chosen: ItemVO | null = null;

  protected abstract makeRank(): ConsumeRank | null;
  /** Opens the shop dialog. Tab 0 sells special items, tab 1 lists those that the player has. */
  protected abstract openShop(tab: number, choose: (chosen: Chosen) => void): void;
  /**
   * The exchange and reward dialogs take just the activity id, while the shop is opened by
   * `openShop` because it also needs a tab and a callback.
   */
  protected abstract readonly screens: { shop: ScreenName; exchange: ScreenFor<string>; reward: ScreenFor<string> };

  /**
   * Can be called while `rank` is still unset, hence the optional access.
   */
  override getActivityId() {
    return this.rank?.activityId ?? '';
  }

  /**
   * Without a rank there is nothing to show, so the screen closes before any handler is bound.
   * Otherwise `rank` must be assigned first, because the steps after it read it.
   */
  override onInitUI() {
    const rank = this.makeRank();
    if (!rank) {
      this.destroy();
      return;
    }
    this.rank = rank;
    const { view } = this;
    const { bg, desc, title } = rank.look ?? { bg: 'fireworks', desc: '', title: '' };
    this.setTitle(rank.activity?.activityName ?? '');
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.imgBg.skin = `ui/bg/${bg}.jpg`;
    view.imgTitle.skin = title ? PathUtil.getLimitTimeConsumeTitle(title) : '';
    view.lbDesc.text = desc;
    view.cell.showTipsEnable = false;
    view.tab.selectHandler = Handler.build(this, (index: number) => this.select(index));
    this.bindButtons();
    // A preferred item wins; otherwise the best owned one is taken. With neither, the screen
    // starts with no item and a gray use button.
    this.choose(this.preferred() ?? this.best());
    // Asks for the stored ten-at-once setting. The checkbox is set later, when the
    // `PlayerGetTempData` reply arrives.
    void PlayerProxy.re.sendPlayerGetTempData(rank.tenKey);
    this.showTime();
    this.select(0);
    // The tab was just drawn from data already in memory; the reply to this request draws it again
    // with current ranks.
    rank.fetch();
  }

  /** Item that is chosen when the screen opens. If it is null, the player's item of the highest quality is chosen. */
  protected preferred(): ItemVO | null {
    return null;
  }

  /**
   * Sorts a copy, because sorting in place would reorder the array that `owned` returned. Items
   * with orders 2, 5 and 3 give the one with 5; an empty bag gives null.
   */
  private best(): ItemVO | null {
    return [...this.rank.owned].sort((a, b) => b.order - a.order)[0] ?? null;
  }

  /**
   * Shows the contest period with the time left behind it, and the period alone once the countdown
   * is over. The screen closes if the activity no longer exists.
   */
  private showTime() {
    const { activity } = this.rank;
    if (!activity) return this.destroy();
    const { lbTime } = this.view;
    const ended = () => Object.assign(lbTime, { text: periodText(activity) });
    const end = () => activity.endTime;
    countDown(lbTime, end, ended, (left) => `${periodText(activity)}  ${leftText(left)}`);
  }

  // ---- leaderboard and badges

  protected select(tab: number) {
    // Must be set before `draw`, which reads the tab from this field and not from the tab control.
    this.tab = tab;
    this.view.tab.selectedIndex = tab;
    this.draw();
  }

  /**
   * Takes the list and the player's own row from the same tab, so both belong to the same
   * leaderboard. Badges are refreshed too, since a new rank can make a reward claimable.
   */
  protected draw() {
    const { view, rank, tab } = this;
    const places = rank.places(tab);
    const own = rank.own(tab);
    GameUtil.setList(view.list, places, KFChallengeRankListItem as never);
    EmptyTip.checkTip(!places.length, '还没有人上榜', view.list);
    view.lbOwnRank.text = placeText(own.rank);
    view.lbOwnName.text = own.name;
    view.lbOwnScore.text = String(own.score);
    this.showBadges();
  }

  /**
   * The reward button gets a badge if a reward can be claimed on either tab, whichever tab is
   * selected now.
   */
  private showBadges() {
    const { btnShop, btnRank } = this.view;
    RPMgr.setIcon(this.rank.hasShopBadge, btnShop);
    RPMgr.setIcon(
      [0, 1].some((tab) => this.rank.claimOf(tab).isOpen),
      btnRank,
    );
  }

  // ---- chosen item and notifications

  private choose(item: ItemVO | null) {
    const { cell, lbCell, btnUse } = this.view;
    this.chosen = item;
    cell.setData(item);
    lbCell.text = item?.itemName ?? '点击选择道具';
    btnUse.gray = !item;
  }

  /** Called when the player's bag has changed. If the chosen item is used up, chooses another one. */
  private refreshItem() {
    // Remembers the item from before the update, because `choose` replaces the field and the last
    // check needs the old value.
    const { chosen } = this;
    const held = chosen && ItemProxy.re.getItemVO(chosen.itemRefId);
    // Looks the item up again to get its current count. If the last one was just used, the count
    // is 0 or the item is gone, and the best remaining item takes over. If nothing was chosen
    // before, a newly bought item is picked up here.
    this.choose(held?.count ? held : this.best());
    // Using an item may have changed the score, so the ranks are requested again. With no item
    // chosen before, nothing can have been used from this screen.
    if (chosen) this.rank.fetch();
  }

  /**
   * The reactions read `this.rank`, so notifications are dropped while it is unset.
   */
  override handleNotification(notification: Notification) {
    if (this.rank) super.handleNotification(notification);
  }

  /** Reacts to the commands of both single-server and cross-server item contests. */
  protected override readonly reactions: Reactions = {
    // The same command answers requests for other settings too, so the name is compared before the
    // checkbox is touched.
    [CmdCode.PlayerGetTempData]: (kept) => {
      if (kept?.dataName === this.rank.tenKey) this.view.checkTen.selected = !!kept.data;
    },
    [CmdCode.ItemBc]: () => this.refreshItem(),
    ...onAny([CmdCode.LimitRankActivityRankInfo, CmdCode.KfLimitScoreRank], () => this.draw()),
    ...onAny(
      [
        CmdCode.LimitRankActivityBuy,
        CmdCode.KfLimitRankBuy,
        CmdCode.LimitRankActivityReward,
        CmdCode.KfLimitRankReward,
        CmdCode.PlayerBc,
      ],
      () => this.showBadges(),
    ),
  };

  // ---- buttons

  private bindButtons() {
    // Using, picking and buying stop when the contest ends. The exchange and reward dialogs skip
    // that check, because points can be exchanged and rewards claimed after the end.
    const { btnUse, btnShop, btnExchange, btnRank, cell, boxTen } = this.view;
    const on = (node: Node, tapped: (event: PointerEvent) => void) => ClickEffect.onTap(node, this, tapped);
    on(btnUse, () => this.whileOn(() => this.use()));
    on(cell, (event) => this.whileOn(() => this.pick(event)));
    on(btnShop, (event) => this.whileOn(() => this.shop(event)));
    on(btnExchange, (event) => this.openDialog(this.screens.exchange, event));
    on(btnRank, (event) => this.openDialog(this.screens.reward, event));
    boxTen.on(NodeEvent.Tap, this, this.toggleTen);
  }

  /** Runs `act` unless the contest has ended. */
  private whileOn(act: () => void) {
    if (this.rank.hasEnded) UIHelper.showTips(Lang.p510);
    else act();
  }

  private use() {
    const { chosen } = this;
    // The gray button still has its tap handler, so a tap without a chosen item ends here.
    if (!chosen) return;
    // With the box ticked, 25 items use 10 and 7 items use 7, so the request doesn't exceed the
    // known count. Without it, one is used.
    this.rank.use(chosen.itemRefId, this.view.checkTen.selected ? Math.min(chosen.count, USES_AT_ONCE) : 1);
  }

  /**
   * Flips the checkbox at once and saves the new state without waiting for the server's answer.
   */
  private toggleTen() {
    const { checkTen } = this.view;
    checkTen.selected = !checkTen.selected;
    void PlayerProxy.re.sendPlayerSaveTempData(this.rank.tenKey, checkTen.selected ? 'true' : '');
  }

  /**
   * Opens the same dialog as `shop`, but on the tab of owned items. In both cases the item comes
   * back through `choose`.
   */
  private pick({ target }: PointerEvent) {
    BeMgr.it.bindView(this.screens.shop, BeTransVO.create(target));
    this.openShop(1, ({ vo }) => this.choose(vo));
  }

  private shop({ target }: PointerEvent) {
    BeMgr.it.bindView(this.screens.shop, BeTransVO.create(target));
    this.openShop(0, ({ vo }) => this.choose(vo));
  }

  /**
   * Available after the contest has ended, as long as the activity still exists. Just the id is
   * passed on, and the opened dialog builds its own rank from it.
   */
  private openDialog(screen: ScreenFor<string>, { target }: PointerEvent) {
    if (!this.rank.activity) return UIHelper.showTips(Lang.p510);
    ViewMgr.it.pushFrom(target, screen, this.rank.activityId);
  }
}
