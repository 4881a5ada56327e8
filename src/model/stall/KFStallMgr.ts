/**
 * Data of the cross-server market (南唐商圈), where players of several servers fight for stalls. Also contains the
 * leaderboards for stalls on the player's own server.
 */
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
  /** Horizontal scale of the stall's picture. */
  scaleX: number;
  /** Position on the screen of the market, as "x#y". */
  position: string;
  /** Grade of the stall, from 1 to 3. */
  level: number;
  /** How many slots the stall has. Each is for one player. */
  maxPlayers: number;
  /** How often a slot's defenders recover after a defeat. If 1, attackers must win two battles to take the slot. */
  redStar: number;
  /** Item that players earn at the stall. */
  itemRefId: number;
  /** Income per minute of each slot, the best slot first, separated by "_". */
  income: string;
  /** How long a team can stay, in minutes. Players can buy more time. */
  minutes: number;
  /** ID of the guards who defend the slots that no player holds. */
  groupId: number;
}

export class KFStallMgr {
  static get it() {
    return single(this);
  }

  /** Stalls by ID, in the order in which the server first sent them. */
  readonly kfStallVoDic = new Dictionary<KFStallVO>();
  serverIds: readonly number[] = [];
  /** Last week's best players in the cross-server market. */
  weekTips: CmdKFStallWeekTips | undefined;
  /** IDs of the player's enemies. An enemy is somebody who has taken a stall from the player. */
  enemyIds: readonly number[] = [];
  private readonly rows = RefLoader.it.gainDict<KFStallRef>('KFStallRef', '${stallRefId}');
  private readonly ranks = new Map<number, CommonRankVO[]>();

  /** Saves the new data of the stalls in `stallInfos`. All other stalls stay as they are. */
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

  /**
   * Returns the latest data of a stall. Screens that stay open need this, because all stalls are loaded anew at
   * midnight.
   */
  present(stall: KFStallVO) {
    return this.getStallVOByRefId(stall.refId) ?? stall;
  }

  getKFStallRef(stallRefId: number) {
    return this.rows.get(stallRefId);
  }

  get serverNames() {
    return this.serverIds.map(serverName);
  }

  /** True if one of the player's teams isn't at a stall. */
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
