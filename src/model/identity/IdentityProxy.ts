/**
 * Server requests for the player's merchant rank, and dialogs about a new rank or level. Players do tasks to reach the
 * next rank, such as pedlar.
 */
import { PlayerIdentityRefMgr } from '../../core/config/PlayerIdentityRefMgr';
import { Lang } from '../../core/text/Lang';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdPrankQueryRspMsg } from '../../gen/proto/friend_pb';
import type { CmdLevelUpBC } from '../../gen/proto/player_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import type { ShopBonus } from '../building/shopIncome';
import { FightProxy } from '../fight/FightProxy';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { PlayerProxy } from '../player/PlayerProxy';
import { ZeroBuyProxy } from '../zeroBuy/ZeroBuyProxy';
import { ZeroBuyRefMgr } from '../zeroBuy/ZeroBuyRefMgr';
import { IdentityUtil } from './IdentityUtil';

declare global {
  interface NewsBodies {
    [CmdCode.PrankQuery]: CmdPrankQueryRspMsg;
  }
}

/** While one of these screens is open, the dialog about a new merchant rank or level has to wait. */
const covering = [
  'FightView',
  'FightLoadingView',
  'DressMainView',
  'BargainBattleView',
  'MainlineMapView',
  'MainlineChapterView',
];

export class IdentityProxy extends BaseProxy {
  static override readonly NAME = 'IdentityProxy';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    SocketClient.it.on(CmdCode.LevelUpBc, this, this.postIdentityUpBC);
    EventCenter.ED.on(CmdCode.HourRefreshBc, this, this.onHourRefreshBC);
  }

  override clear() {
    IdentityUtil.clear();
  }

  shopBonuses(): ShopBonus[] {
    const rank = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(GlobalData.player.identityRefId);
    return [{ title: '身份加成', rate: rank?.effect }];
  }

  // ---- merchant rank

  async sendIdentityUp() {
    const { player } = GlobalData;
    const before = player.identityRefId;
    const reply = await SocketClient.it.send(CmdCode.IdentityUp, {});
    player.identityRefId = reply.newIdentityRefId;
    player.dailyReward = true;
    // The dialog with the rewards opens first. When the player closes it, the dialog about the new merchant rank opens.
    showGains(reply.reward, { queued: true });
    this.celebrate(true, before, reply.newIdentityRefId, reply);
    PlayerProxy.re.requestPlayerMansionInfo();
    EventCenter.eventAll(CmdCode.IdentityUp, reply.newIdentityRefId);
  }

  async sendIdentityDailyReward() {
    const { reward } = await SocketClient.it.send(CmdCode.IdentityDailyReward, {});
    GlobalData.player.dailyReward = false;
    showGains(reward);
    this.sendNotification(CmdCode.IdentityDailyReward);
  }

  // ---- new levels and merchant ranks

  postIdentityUpBC(push: CmdLevelUpBC) {
    const { oldLevel, newLevel } = push;
    this.celebrate(false, oldLevel, newLevel, push);
    const limit = ZeroBuyRefMgr.it.getFirstRef()?.limit;
    if (limit !== undefined && newLevel >= limit) ZeroBuyProxy.re.sendZeroBuyInfo();
    EventCenter.eventAll(CmdCode.LevelUpBc, push);
  }

  /** Opens the dialog about a new merchant rank or level. During a battle, for example, it has to wait. */
  private celebrate(isGrading: boolean, from: number, to: number, message: object) {
    if (this.checkWaitingShow()) return IdentityUtil.waitingShowLevelUp(isGrading, from, to);
    const { operationId } = message as { operationId?: string };
    const dialog = isGrading ? 'IdentityGradingPromoteDialog' : 'IdentityPromoteDialog';
    if (operationId) BeMgr.it.bindView(dialog, BeTransVO.createById(operationId));
    DialogViewManager.ins().push(dialog, [from, to]);
  }

  /** Returns true if the dialog about a new merchant rank or level has to wait, for example until a battle ends. */
  checkWaitingShow() {
    const isFighting = FightProxy.re.isRequestFight;
    return isFighting || covering.some((name) => this.facade.hasMediator(name));
  }

  private onHourRefreshBC(hour: number) {
    if (hour === 0 && GlobalData.isPlayer) GlobalData.player.dailyReward = false;
  }

  // ---- profile text and pranks

  async sendrModifyDeclaration(newDeclaration: string) {
    await SocketClient.it.send(CmdCode.PlayerModifyDeclaration, { newDeclaration });
    UIHelper.showTips(Lang.p15);
    ViewMgr.it.popByName('IdentityDeclarationDialog');
    this.sendNotification(CmdCode.PlayerModifyDeclaration);
  }

  async sendPrankQuery(type: number) {
    const reply = await SocketClient.it.send(CmdCode.PrankQuery, { type });
    this.sendNotification(CmdCode.PrankQuery, reply);
    return reply;
  }
}
