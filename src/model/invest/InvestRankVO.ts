/** Entry on a leaderboard of the guild war (商会争锋): a player or a guild. */
import { EInvestRankType } from '../../core/defs/EInvestRankType';
import { Lang } from '../../core/text/Lang';
import { MathUtil } from '../../core/util/MathUtil';
import type { CmdInvestGuildRankVO, CmdInvestRankVO } from '../../gen/proto/invest_pb';
import { AccountManager } from '../../login/account/AccountManager';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { badgeSkin } from '../guild/badgeSkin';
import { InvestRefMgr } from './InvestRefMgr';

const { InvestPersonal, InvestLastPersonal } = EInvestRankType;

export class InvestRankVO {
  rank = 0;
  isSelf = false;
  rankInfo: CmdInvestRankVO | null = null;
  guildRankInfo: CmdInvestGuildRankVO | null = null;

  constructor(readonly type: EInvestRankType) {}

  private get isPersonal() {
    return this.type === InvestPersonal || this.type === InvestLastPersonal;
  }

  private get player() {
    return this.rankInfo?.playerInfo;
  }

  private get guild() {
    return this.guildRankInfo?.guildInfo;
  }

  get name() {
    return this.isPersonal ? `【S${this.player?.serverId}】${this.player?.playerName}` : (this.guild?.guildName ?? '');
  }

  /** For a player, the name of their guild. For a guild, the name of its server. */
  get groupStr() {
    return this.isPersonal ? `【${this.player?.guildName}】` : this.serverName;
  }

  get serverName() {
    const id = (this.isPersonal ? this.player : this.guild)?.serverId ?? 0;
    return AccountManager.ins().getServerById(id)?.name ?? Lang.x32;
  }

  get score() {
    return Number((this.isPersonal ? this.rankInfo : this.guildRankInfo)?.score ?? 0);
  }

  get resStr() {
    return `${this.isPersonal ? Lang.c76 : Lang.c75}:${MathUtil.brief(this.score)}`;
  }

  get iconSkin() {
    return this.isPersonal ? PathUtil.getHeadImgUrl(this.player?.avatar ?? 0) : badgeSkin(this.guild?.badgeRefId ?? 0);
  }

  get iconSkin1() {
    return this.isPersonal ? PathUtil.getHeadFrameUrl(this.player?.avatarFrame ?? 0) : '';
  }

  /** Player who is listed in this leaderboard entry. If a guild is listed, its leader. */
  get master() {
    return this.isPersonal ? this.player : this.guild?.leaderInfo;
  }

  get vipLevel() {
    return this.isPersonal ? (this.player?.vipLevel ?? 0) : 0;
  }

  /** Returns true if there is a reward for this rank. */
  getRankIsReward() {
    const tiers = this.isPersonal ? InvestRefMgr.it.getRankRefs() : InvestRefMgr.it.getGuildRankRefs();
    return this.rank > 0 && tiers.some(({ max }) => this.rank <= max);
  }
}
