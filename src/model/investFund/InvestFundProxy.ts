/** State and requests of the dividend fund (商股分红): players buy a fund with real money and claim a reward every day. */
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdInvestFundBC, CmdInvestFundInfoRspMsg, CmdInvestFundVO } from '../../gen/proto/investFund_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { type InvestFundTypeRef, InvestFundTypeRefMgr } from './InvestFundTypeRefMgr';
import { InvestFundVO } from './InvestFundVO';

/** ID of a fund that isn't sold any more. It is shown only to players who have bought it. */
const FOR_HOLDERS = 3;

export class InvestFundProxy extends BaseProxy {
  static override readonly NAME = 'InvestFundProxy';

  static get re() {
    return registered(this);
  }

  private readonly funds = new Map<number, InvestFundVO>();

  override onRegister() {
    SocketClient.it.on(CmdCode.InvestFundBc, this, ({ vo }: CmdInvestFundBC) => {
      this.take(vo);
      this.sendNotification(CmdCode.InvestFundBc);
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.InvestFundInfo, fn: (reply: CmdInvestFundInfoRspMsg) => this.postInfo(reply) };
  }

  override clear() {
    this.funds.clear();
  }

  getInvestFundVO(refId: number) {
    return this.funds.get(refId) ?? null;
  }

  /** Returns the funds that the player can buy, and those that still have rewards for the player. */
  getCurInvestFundTypeRefs(): InvestFundTypeRef[] {
    return InvestFundTypeRefMgr.it.getInvestFundTypeRefs().filter(({ refId, unlockNextRefId }) => {
      const fund = this.getInvestFundVO(refId);
      if (fund ? fund.isFinished : refId === FOR_HOLDERS) return false;
      return unlockNextRefId <= 0 || !!this.getInvestFundVO(unlockNextRefId)?.isFinished;
    });
  }

  async sendInvestFundInfo() {
    this.postInfo(await SocketClient.it.send(CmdCode.InvestFundInfo));
  }

  /**
   * Claims today's reward of a fund. After the last reward, the button for funds disappears from the city
   * screen.
   */
  async sendInvestFundReward(refId: number) {
    const { vo, reward } = await SocketClient.it.send(CmdCode.InvestFundReward, { refId });
    this.take(vo);
    showGains(reward);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
    this.sendNotification(CmdCode.InvestFundReward);
  }

  private postInfo({ vos }: CmdInvestFundInfoRspMsg) {
    for (const vo of vos) this.take(vo);
    this.sendNotification(CmdCode.InvestFundInfo);
  }

  private take(vo: CmdInvestFundVO | undefined) {
    if (vo) this.funds.set(vo.refId, InvestFundVO.create(vo));
  }
}
