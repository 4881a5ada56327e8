/**
 * Screen where the player chooses between the stalls (摆摊) of their own server and the cross-server market. Also shows
 * the player's teams, and what they earn at their stalls.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Callback, runCallback } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { CmdKfStallTipsRspMsg } from '../../../gen/proto/kfStall_pb';
import { StallArenaViewUI } from '../../../gen/ui/ui/stall/StallArenaViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { KFStallMgr } from '../../../model/stall/KFStallMgr';
import { KFStallProxy } from '../../../model/stall/KFStallProxy';
import { StallAreaRefMgr } from '../../../model/stall/StallAreaRefMgr';
import { StallProxy } from '../../../model/stall/StallProxy';
import { StallRefMgr } from '../../../model/stall/StallRefMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { MARKET } from './item/StallArenaItem';
import { StallProgressItem } from './item/StallProgressItem';
import { buildStallPage } from './StallPage';

declare global {
  interface ScreenArgs {
    /** `then` runs once the player's teams are loaded. */
    StallArenaView: readonly [then?: Callback] | undefined;
  }
}

const REPORTS = 1;

/**
 * Draws what the proxies already hold, then draws again whenever one of the replies in `reactions`
 * arrives. The requests themselves don't use their results here.
 */
export class StallArenaView extends BaseMediator<StallArenaViewUI> {
  static override readonly NAME = 'StallArenaView';
  static override readonly fnId = eFnId.stall;
  override readonly layout = StallArenaViewUI;

  /**
   * Callback from the screen's arguments, kept until the next `StallBattleInfo` reply. `goOn`
   * clears it, so it runs once for each time the screen is opened with it.
   */
  private waiting: Callback | undefined;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid170, () => this.getEnterCityBtn());
  }

  getEnterCityBtn() {
    return this.view.itemLocal.btnEnter;
  }

  override onInitUI() {
    const { view } = this;
    this.waiting = this.getArgs<'StallArenaView'>()?.[0];
    this.setTitle(FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.stall)?.name ?? '');
    buildStallPage(view, StallArenaView.NAME, REPORTS);
    view.btnShop.visible = !SdkUtils.hideRecharge;
    // Fills the screen at once with known data, so it isn't blank until the replies to the
    // requests below come in.
    this.refresh();
    this.askTeams();
    void KFStallProxy.re.sendKFStallInfo();
    void KFStallProxy.re.sendKFStallTips();
    KFStallProxy.re.showWeekPush();
  }

  /**
   * Takes over the new arguments, which also drops a callback that is still waiting from before.
   * The teams must be requested again, because only that reply runs the callback.
   */
  override onReopen() {
    this.waiting = this.getArgs<'StallArenaView'>()?.[0];
    this.askTeams();
  }

  /**
   * The reply leads to `refresh` and `goOn` through `reactions`. A battle or a claimed reward also
   * ends up here, so that the lists follow the server's view of the teams.
   */
  private askTeams() {
    void StallProxy.re.sendCmdStallBattleInfoReqMsg(GlobalData.player.playerId);
  }

  protected override readonly reactions: Reactions = {
    // The lists are redrawn first, so the callback finds the screen showing the teams that have
    // just been loaded.
    [CmdCode.StallBattleInfo]: () => {
      this.refresh();
      this.goOn();
    },
    // A payment, a VIP level or a privilege card may unlock teams.
    ...onAny([CmdCode.KfStallInfo, CmdCode.PlayerBc, CmdCode.PrivilegeCardPayBc], () => this.refresh()),
    [CmdCode.StallDelayBuy]: () => this.view.viewState.update(),
    [CmdCode.KfStallTips]: (tips) => showTips(tips),
    ...onAny([CmdCode.StallBattle, CmdCode.StallReward], () => this.askTeams()),
  };

  private refresh() {
    const { view } = this;
    // Only the first area of the table is offered here as the local one. Its ID decides which
    // teams count as local.
    const [area] = StallAreaRefMgr.it.getAllRefs();
    // Teams that are at a stall. They are split by the stall's ID: those in the local area go to
    // one list, those found in the market's table go to the other, and idle teams appear in
    // neither.
    const out = StallProxy.re.teams.filter(({ isOut }) => isOut);
    const isHere = (stallRefId: number) =>
      StallRefMgr.it.getStallRefById(stallRefId)?.stallAreaRefId === area?.stallAreaRefId;
    // Gray pictures mark places that the player hasn't unlocked yet. This is worked out on every
    // refresh, since a payment or a new level can change it.
    view.imgLocal.gray = !StallProxy.re.canUnlock(area);
    view.imgMarket.gray = !OpenMgr.checkOpenId(eFnId.kfStall);
    GameUtil.setList(
      view.listLocal,
      out.filter(({ stallRefId }) => isHere(stallRefId)),
      StallProgressItem,
    );
    GameUtil.setList(
      view.listMarket,
      out.filter(({ stallRefId }) => KFStallMgr.it.getKFStallRef(stallRefId)),
      StallProgressItem,
    );
    if (area) view.itemLocal.setData(area.stallAreaRefId);
    view.itemMarket.setData(MARKET);
    view.viewState.update();
  }

  private goOn() {
    const { waiting } = this;
    // Cleared before the call, because the callback may open this screen again with a new
    // callback, which clearing it afterwards would erase.
    this.waiting = undefined;
    if (waiting) runCallback(waiting);
  }
}

/** Opens a dialog with what happened to the player's stalls since the last visit. */
function showTips(reply: CmdKfStallTipsRspMsg) {
  // Entries with a count of zero say that nothing happened. With counts 0 and 3 the dialog gets
  // one entry, and if all are zero it doesn't open.
  const tips = reply.tips.filter(({ count }) => count > 0);
  if (!tips.length) return;
  const { operationId } = reply as { operationId?: string };
  if (operationId) BeMgr.it.bindView('StallTipsView', BeTransVO.createById(operationId));
  ViewMgr.it.pushByName('StallTipsView', [tips]);
}
