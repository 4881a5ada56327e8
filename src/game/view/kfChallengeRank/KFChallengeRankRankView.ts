/** Screen with all ranks of a cross-server contest (跨服冲榜): one tab for players, one for servers. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { Handler, NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { KFChallengeRankRankViewUI } from '../../../gen/ui/ui/kfChallengeRank/KFChallengeRankRankViewUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { KFChallengeRankListServerVO } from '../../../model/kfRankActivity/KFChallengeRankListServerVO';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import type { KfRankActivityConfigRef } from '../../../model/kfRankActivity/kfRankActivityTables';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { scoreName } from './contestScore';
import { KFChallengeRankListItem } from './item/KFChallengeRankListItem';
import { KFChallengeRankPage } from './KFChallengeRankPage';

/**
 * Shows the ranks of one contest on two tabs, with ways to the rewards and to the players of a
 * single server. `fill` connects the controls once and selects the tab from the arguments. From
 * then on each change of tab goes through `select`, which stores the number and calls `showTab`.
 * No requests are sent here, so a tab shows what the proxy holds when it is selected. The guild
 * version replaces the labels, the score's name, `showTab` and `openGifts`, and keeps the rest.
 */
type Args = readonly [activityId: string, tab: number, config?: KfRankActivityConfigRef];

declare global {
  interface ScreenArgs {
    KFChallengeRankRankView: Args;
  }
}

const { KFTypePerson } = KFChallengeRankProxy;

export class KFChallengeRankRankView extends KFChallengeRankPage<KFChallengeRankRankViewUI> {
  static override readonly NAME: string = 'KFChallengeRankRankView';
  override readonly layout = KFChallengeRankRankViewUI;

  /** Number of the selected tab, starting at 1. It is also the type of the ranks, such as `KFTypePerson`. */
  protected tab = KFTypePerson;
  protected readonly labels: readonly string[] = [Lang.y114, Lang.y115];

  protected fill() {
    const { view } = this;
    const name = this.scoreName;
    this.setTitle(name);
    view.lbHeadValue.text = name;
    view.btnGift.on(NodeEvent.Tap, this, this.openGifts);
    // The tab bar takes its labels as one text split at commas, so a label can't contain a comma
    // itself.
    view.tab.labels = this.labels.join(',');
    // The tab bar counts from 0, but `tab` from 1. A tap on the second tab gives index 1, so
    // `select(2)` runs and sets `selectedIndex` back to 1.
    view.tab.selectHandler = Handler.build(this, (index: number) => this.select(index + 1));
    EventCenter.ED.on(KFChallengeRankProxy.KFEventClickServerName, this, this.openServer);
    this.select(this.getArgs<'KFChallengeRankRankView'>()[1]);
  }

  protected showLeft(text: string) {
    this.view.lbTime.text = text;
  }

  private select(tab: number) {
    // Has to be stored before `showTab`, which reads it to choose the ranks.
    this.tab = tab;
    this.view.tab.selectedIndex = tab - 1;
    this.showTab();
  }

  // ---- ranks of players and servers

  protected get scoreName() {
    return scoreName(KFChallengeRankProxy.re.getActivityRef(this.activity));
  }

  private get config() {
    return this.getArgs<'KFChallengeRankRankView'>()[2];
  }

  protected showTab() {
    const { own, lbHeadName } = this.view;
    // The config's id is the key of the leaderboard. Opened without a config, the screen looks up
    // 0.
    const refId = this.config?.refId ?? 0;
    const board = KFChallengeRankProxy.re.getRankInfo(refId);
    const isPerson = this.tab === KFTypePerson;
    lbHeadName.text = isPerson ? Lang.t16 : Lang.t17;
    this.showList((isPerson ? board?.personList : board?.serverList) ?? [], KFChallengeRankListItem);
    // Comes after `showList`, so that a missing leaderboard still empties and hides the list. The
    // player's own row is then left untouched.
    if (!board) return;
    // The tab with servers ends here, since only a person has a head to show.
    if (!isPerson) return own.setServerInfo(refId, this.activity, board.selfServerInfo);
    own.setPersonInfo(refId, this.activity, board.selfPersonInfo);
    own.showHead(this.activity, board.selfPersonInfo);
  }

  /**
   * The type of `cell` makes sure that its `setData` accepts these rows. That check has to happen
   * here, because `as never` switches it off for the call of `setList`.
   */
  protected showList<Row>(rows: readonly Row[], cell: new () => { setData(row: Row): void }) {
    this.view.list.visible = rows.length > 0;
    GameUtil.setList(this.view.list, rows, cell as never);
  }

  protected openGifts({ target }: PointerEvent) {
    BeMgr.it.bindView('KFChallengeRankGiftView', BeTransVO.create(target));
    KFChallengeRankProxy.re.showGiftView(this.activity.activityId, this.config, this.tab - 1);
  }

  /**
   * Passes the config along, because the next screen needs its id to find the same leaderboard. An
   * event without a server is ignored.
   */
  private openServer(server?: KFChallengeRankListServerVO) {
    if (server) ViewMgr.it.pushByName('KFChallengeRankServerView', [this.activity, server, this.config]);
  }
}
