/**
 * Screen of the weekly guild feast (花朝宴). Its four tabs follow the week: members apply as host, vote, donate dishes,
 * and attend the feast.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Node, NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { GuildFeastBanquetUI } from '../../../gen/ui/ui/guildFeast/GuildFeastBanquetUI';
import { GuildFeastEnrollUI } from '../../../gen/ui/ui/guildFeast/GuildFeastEnrollUI';
import { GuildFeastMainUI } from '../../../gen/ui/ui/guildFeast/GuildFeastMainUI';
import { GuildFeastRaiseUI } from '../../../gen/ui/ui/guildFeast/GuildFeastRaiseUI';
import { GuildFeastVoteUI } from '../../../gen/ui/ui/guildFeast/GuildFeastVoteUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import type { SMediator } from '../../../mg/view/common/SMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { GuildFeastRefMgr } from '../../../model/guild/config/GuildFeastRefMgr';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdGuildFeastStatus } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { ManorFurnitureUtil } from '../manor/view/ManorFurnitureUtil';
import { GuildFeastBanquetScript } from './sub/GuildFeastBanquetScript';
import { GuildFeastEnrollScript } from './sub/GuildFeastEnrollScript';
import { GuildFeastRaiseScript } from './sub/GuildFeastRaiseScript';
import { GuildFeastVoteScript } from './sub/GuildFeastVoteScript';

/**
 * Shows one page at a time for the phases of the feast. A GuildFeastInfo message selects the tab
 * of the current phase and a GuildFeastSelectTab notification selects the one it names; both go
 * through show(), which updates the tabs, builds the page and starts the countdown. The tab on
 * view is kept in `phase`, while the rank and donate-all buttons follow the real status of the
 * feast. Opening the screen only sets up the buttons and requests the info, so the page waits for
 * the reply.
 */
const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task, Guild_Feast_Open } = CmdGuildFeastStatus;

/**
 * Layout and script for each phase. It is partial because a status may have no page, which
 * showPage() allows for.
 */
const pages: Partial<Record<number, readonly [layout: new () => Node, script: new () => SMediator<any>]>> = {
  [Guild_Feast_Apply]: [GuildFeastEnrollUI, GuildFeastEnrollScript],
  [Guild_Feast_Vote]: [GuildFeastVoteUI, GuildFeastVoteScript],
  [Guild_Feast_Task]: [GuildFeastRaiseUI, GuildFeastRaiseScript],
  [Guild_Feast_Open]: [GuildFeastBanquetUI, GuildFeastBanquetScript],
};

/**
 * Colours of the time label: RUNS during the countdown, OVER once the phase has ended.
 */
const [RUNS, OVER] = ['#fff3d6', '#ea4d49'];

export class GuildFeastMain extends BaseMediator<GuildFeastMainUI> {
  static override readonly NAME = 'GuildFeastMain';
  static override readonly fnId = eFnId.guildFeast;
  override readonly layout = GuildFeastMainUI;

  /** Phase of the guild feast whose tab is selected, such as voting. It can differ from the current phase. */
  private phase: number = Guild_Feast_Apply;

  private get tabs() {
    const { tab1, tab2, tab3, tab4 } = this.view;
    return [tab1, tab2, tab3, tab4];
  }

  override onInitUI() {
    const { view } = this;
    ManorFurnitureUtil.init();
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.viewRes1.dataSource = eItem.GUILD_GOLD;
    opens(view.btnReward, 'GuildFeastReward');
    opens(view.btnRank, 'GuildFeastRank');
    opens(view.btnDonateReward, 'GuildFeastDonateRewardDialog');
    view.btnAuto.on(NodeEvent.Tap, this, this.bringAll);
    this.setBadge(view.btnDonateReward, 'btnDonateReward');
    this.setBadge(view.btnAuto, 'donate');
    GuildFeastProxy.re.sendGuildFeastInfo();
  }

  private setBadge(button: Node, name: string) {
    RPMgr.setNode(button, RPPathMgr.p2(GuildConst.GuildFeastRPPath, name));
  }

  /**
   * Each GuildFeastInfo message leads back to the tab of the current phase, even if the player was
   * looking at another. Without a feast, the phase is 0.
   */
  protected override readonly reactions: Reactions = {
    [CmdCode.GuildFeastInfo]: () => this.show(GuildFeastProxy.re.getGuildFeastVO()?.status ?? 0),
    [NotifyName.GuildFeastSelectTab]: (tab) => this.show(tab),
    [CmdCode.GuildExit]: () => this.destroy(),
  };

  private show(phase: number) {
    const { view } = this;
    this.phase = phase;
    // Kept apart from `phase`: looking at the voting tab while dishes are being donated must not
    // hide the donate-all button.
    const status = GuildFeastProxy.re.getGuildFeastVO()?.status;
    view.btnRank.visible = status !== Guild_Feast_Apply;
    view.btnAuto.visible = status === Guild_Feast_Task;
    // Tabs take the config rows by position, the first row on tab1. A fifth row would find no tab
    // and be skipped.
    for (const [index, row] of GuildFeastRefMgr.it.getTimeRefs().entries()) this.tabs[index]?.setTab(row, phase);
    this.showPage();
    this.showTime();
  }

  private showPage() {
    const { boxSub } = this.view;
    // The old page has to go first, or the new one would lie on top of it. This also happens when
    // the phase is unchanged, so each show() starts with a fresh page.
    boxSub.destroyChildren();
    // A phase without an entry gives an empty list, so Layout is undefined and the box stays
    // empty.
    const [Layout, Script] = pages[this.phase] ?? [];
    if (!Layout) return;
    // Offsets of 0 on all four sides stretch the page to the size of boxSub.
    const page = boxSub.addChild(Object.assign(new Layout(), { left: 0, right: 0, top: 0, bottom: 0 }));
    ViewTipsHelper.regScriptFlush(page, Script);
  }

  private showTime() {
    const { lbTime } = this.view;
    const end = GuildFeastProxy.re.timeOf(GuildFeastRefMgr.it.getTimeRef(this.phase)?.endTime ?? 0);
    const ended = () => Object.assign(lbTime, { text: Lang.p181, color: OVER });
    // Resets the colour, as a tab whose phase is over may have left OVER on the label. This comes
    // before countDown so that `ended` has the last word.
    lbTime.color = RUNS;
    countDown(lbTime, end, ended, (left) => TimerUtils.leftTime(left, `d${Lang.p71}hh:mm:ss`));
  }

  /** Donates the dishes that the player owns, but not more than the feast still needs. */
  private async bringAll() {
    const { re } = GuildFeastProxy;
    // Works out all amounts before the first request goes out. Dishes with nothing to give return
    // an empty list, which flatMap drops.
    const gifts = GuildFeastRefMgr.it.getTaskRefs().flatMap(({ refId, itemId, count }) => {
      const missing = count - (re.getGuildFeastVO()?.getTask(refId)?.progress ?? 0);
      // If a dish needs 10 and has 7, 3 are missing: a player with 5 gives 3, and one with 2 gives
      // 2. A dish that is already complete gives 0 or less and is left out.
      const given = Math.min(missing, ItemUtils.getResItemNum(itemId));
      return given > 0 ? [[itemId, given] as const] : [];
    });
    if (!gifts.length) return UIHelper.showTips('暂无可捐献料理');
    // Sends one dish at a time and waits for each. If a request fails, the dishes after it aren't
    // sent.
    for (const [itemId, count] of gifts) await re.sendGuildFeastDonateReq(itemId, count);
  }
}
