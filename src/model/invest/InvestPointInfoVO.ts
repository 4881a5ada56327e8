/** A point of the map: who holds it, with which team, and for how long. */
import { Minute } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdInvestPointVO } from '../../gen/proto/invest_pb';
import { GlobalData } from '../player/GlobalData';
import { InvestProxy } from './InvestProxy';
import { InvestRefMgr } from './InvestRefMgr';
import { InvestUtils } from './InvestUtils';
import { playerOf, teamOf, type WarPlayer, type WarTeam } from './warRecords';

export class InvestPointInfoVO {
  refId = 0;
  /** None while it is free. */
  playerInfo: WarPlayer | null = null;
  teamInfo: WarTeam | null = null;
  coin = 0;

  /** Whoever stood there before is free, unless it is still the player's own team. */
  setData({ refId, playerInfo, teamInfo, coin }: CmdInvestPointVO) {
    this.refId = refId;
    this.playerInfo = playerInfo ? playerOf(playerInfo) : null;
    this.teamInfo = teamInfo ? teamOf(teamInfo) : null;
    this.coin = Number(coin);
    const info = InvestProxy.re.getInvestInfoVO();
    if (refId > 0) info?.resetTalentPointId(refId);
    if (this.teamInfo && this.playerInfo?.playerId === GlobalData.player.playerId) info?.station(refId, this.teamInfo);
  }

  clear() {
    this.refId = 0;
    this.playerInfo = null;
    this.teamInfo = null;
    this.coin = 0;
  }

  getPointRef() {
    return InvestRefMgr.it.getPointRef(this.refId);
  }

  getCityId() {
    return this.getPointRef()?.cityId ?? 0;
  }

  getCityRef() {
    return InvestRefMgr.it.getCityRef(this.getCityId());
  }

  getInvestCityInfoVO() {
    return InvestProxy.re.getCityInfoVO(this.getCityId());
  }

  getCityPointName() {
    return InvestUtils.getCityPointName(this.refId);
  }

  getOperate() {
    return this.playerInfo ? InvestUtils.getOperate(this.teamInfo?.talents) : 0;
  }

  /** When its coins run out. Of others' points no reckoning is known; hers may be left from when she stood there. */
  outputEndTime() {
    const isOwn = this.playerInfo?.playerId === GlobalData.player.playerId;
    const output = isOwn ? InvestProxy.re.getInvestInfoVO()?.getOutputInfo(this.refId) : null;
    const last = output?.lastOutputTime || TimerUtils.serverTime;
    const cost = InvestUtils.investCostCoin(this.refId);
    return last + (cost > 0 ? Math.floor(this.coin / cost) : 0) * Minute;
  }
}
