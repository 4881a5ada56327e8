/** Location on the map of the guild war (商会争锋), with the player and the team who hold it. */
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
  /** Player who holds the location. Null if nobody does. */
  playerInfo: WarPlayer | null = null;
  teamInfo: WarTeam | null = null;
  /** Coins that the team had left after its latest payment for the location. */
  coin = 0;

  /** Updates the location, and stores which of the player's talents (staff members) are there. */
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

  /**
   * Returns when the team's coins run out. For other players' teams, this is an estimate, because the time of their
   * last payment isn't known.
   */
  outputEndTime() {
    const isOwn = this.playerInfo?.playerId === GlobalData.player.playerId;
    // The time of the last payment is only known for the player's own teams.
    const output = isOwn ? InvestProxy.re.getInvestInfoVO()?.getOutputInfo(this.refId) : null;
    const last = output?.lastOutputTime || TimerUtils.serverTime;
    const cost = InvestUtils.investCostCoin(this.refId);
    return last + (cost > 0 ? Math.floor(this.coin / cost) : 0) * Minute;
  }
}
