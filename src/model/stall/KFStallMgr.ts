/** The market across servers, as far as it has been told: its stalls, the servers, last week's best, her enemies, and the boards of both markets. */
import { RefLoader } from '../../core/config/RefLoader';
import { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import type { CmdKFStallInfo, CmdKFStallWeekTips } from '../../gen/proto/kfStall_pb';
import { CommonRankVO, type RankEntry } from '../common/CommonRankVO';
import { KFStallVO } from './KFStallVO';
import { serverName } from './marketNames';
import { StallProxy } from './StallProxy';

export interface KFStallRef {
  stallRefId: number;
  name: string;
  icon: string;
  /** Of its picture. */
  scaleX: number;
  /** Where it stands on the street, as "x#y". */
  position: string;
  /** 1 to 3. */
  level: number;
  /** Seats. */
  maxPlayers: number;
  /** Above 0, whoever holds it has to be beaten once more for each. */
  redStar: number;
  itemRefId: number;
  /** What its seats earn a minute, by their ranks, with "_" between. */
  income: string;
  /** How long a run lasts. */
  minutes: number;
  /** The keeper's people. */
  groupId: number;
}

export class KFStallMgr {
  static get it() {
    return single(this);
  }

  /** In the order in which they were told of. */
  readonly kfStallVoDic = new Dictionary<KFStallVO>();
  serverIds: readonly number[] = [];
  weekTips: CmdKFStallWeekTips | undefined;
  /** Players who have beaten her there. */
  enemyIds: readonly number[] = [];
  private readonly rows = RefLoader.it.gainDict<KFStallRef>('KFStallRef', '${stallRefId}');
  private readonly ranks = new Map<number, CommonRankVO[]>();

  /** What is known already keeps its record; stalls that aren't listed stay as they are. */
  updateStallVO(stallInfos: readonly CmdKFStallInfo[]) {
    for (const info of stallInfos) {
      const ref = this.getKFStallRef(info.refId);
      if (!ref) continue;
      const stall = this.kfStallVoDic.get(info.refId) ?? new KFStallVO(ref, this);
      stall.update(info);
      this.kfStallVoDic.set(info.refId, stall);
    }
  }

  getStallVOByRefId(stallRefId: number) {
    return this.kfStallVoDic.get(stallRefId);
  }

  /** Midnight empties the market: whoever has held a stall's record for long asks for the present one. */
  present(stall: KFStallVO) {
    return this.getStallVOByRefId(stall.refId) ?? stall;
  }

  getKFStallRef(stallRefId: number) {
    return this.rows.get(stallRefId);
  }

  get serverNames() {
    return this.serverIds.map(serverName);
  }

  /** One of her teams could go. */
  get hasFreeTeam() {
    return StallProxy.re.openTeams.some((row) => !StallProxy.re.teamOf(row)?.isOut);
  }

  updateRank(type: number, { rankInfos }: { rankInfos: readonly RankEntry[] }) {
    this.ranks.set(
      type,
      rankInfos.map((entry, index) => new CommonRankVO(entry, type, index)),
    );
  }

  getRank(type: number) {
    return this.ranks.get(type);
  }

  clear() {
    this.kfStallVoDic.clear();
    this.ranks.clear();
    this.serverIds = this.enemyIds = [];
    this.weekTips = undefined;
  }
}
