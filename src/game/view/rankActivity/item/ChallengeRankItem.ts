/** List entry for a rank below the podium of a ranking contest. A tap on the portrait opens the player card. */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ChallengeRankItemUI } from '../../../../gen/ui/ui/rankActivity/item/ChallengeRankItemUI';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { CmdRankType } from '../../../../runtime/net/protocol/enums';
import { showRank } from '../../common/showRank';
import { scoreOf } from '../rankScore';

/** This number is written to the log if a guild's emblem is missing in this list entry. */
const ROW = 4;

export class ChallengeRankItem extends ChallengeRankItemUI {
  override $varName = 'ChallengeRankItem';
  private place: CommonRankVO | null = null;

  constructor() {
    super();
    this.face.head.on(NodeEvent.Tap, this, this.openCard);
  }

  setData(place: CommonRankVO, valueName: string, isGuild = false) {
    const { badgeRefId = 0, presidentName = '' } = place.data;
    this.place = place;
    showRank(this.imgRank, this.lbRank, place.getRank(), { guildMedals: true, disc: true });
    if (isGuild) this.face.setGuild(badgeRefId, ROW);
    else this.face.setPlayer(place);
    this.lbName.text = place.getNickname();
    this.lbIdentity.text = isGuild
      ? `${Lang.p52}:${presidentName}`
      : (PlayerIdentityRefMgr.it.getPlayerIdentityRefById(place.getIdentityRefId())?.name ?? '');
    const name = place.getType() === CmdRankType.activityCharmRank ? Lang.x197 : valueName;
    this.lbScore.text = `${name}:${scoreOf(place)}`;
  }

  private openCard(event: PointerEvent) {
    event.stopPropagation();
    if (!this.place) return;
    FriendUtil.showPlayerDetail(this.place.getPlayerId(), this.place.getServerId(), event.target);
  }
}
