/** List entry for a player on a leaderboard. A tap on the portrait opens the player card. */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RankItemUI } from '../../../../gen/ui/ui/rank/item/RankItemUI';
import { ArenaRankRefMgr } from '../../../../model/arena/ArenaRankRefMgr';
import { BuildingStarLevelRefMgr } from '../../../../model/buildingStar/BuildingStarLevelRefMgr';
import type { CommonMyRankVO } from '../../../../model/common/CommonMyRankVO';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { CmdRankType } from '../../../../runtime/net/protocol/enums';
import { hasMedal, showRank } from '../../common/showRank';

/**
 * Fills one row of a leaderboard, either for a listed player or for the player's own rank. setData
 * keeps the entry, because a later tap brings only an event and openCard needs to know whose card
 * to show. The type of the board decides the texts: popularity boards replace the identity with a
 * level name, while income and arena boards have their own score formats.
 */
type Place = CommonRankVO | CommonMyRankVO;

/** Last rank of the arena. Players below it are shown without a rank. */
const ARENA_PLACES = 2000;

export class RankItem extends RankItemUI {
  override $varName = 'RankItem';
  private place: Place | null = null;

  constructor() {
    super();
    this.head.on(NodeEvent.Tap, this, this.openCard);
  }

  setData(place: Place, label: string, showsServer = false) {
    this.place = place;
    this.head.setDataById(place.getAvatarRefId(), place.getAvatarFrameRefId());
    this.head.setVip(place.getVipLevel(), place.getPlayerId());
    this.lbName.text = place.getNickname();
    this.lbIdentity.text = standingOf(place);
    this.lbScore.text = scoreOf(place, label);
    this.lbServer.text = showsServer ? place.getServerName() : '';
    this.showPlace(place);
  }

  select(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }

  private showPlace(place: Place) {
    // The limit itself still counts: in the arena, rank 2000 keeps its number, while 2001 becomes
    // 0, which means no rank in the steps below. Other boards have no limit here.
    const isBeyond = place.getType() === CmdRankType.arena && place.getRank() > ARENA_PLACES;
    const rank = isBeyond ? 0 : place.getRank();
    showRank(this.imgRank, this.lbRank, rank, { disc: true });
    // Ranks with three or more digits need a smaller font to fit on the disc.
    this.lbRank.fontSize = rank > 0 && rank < 100 ? 30 : 22;
    this.imgBg.skin = hasMedal(rank) ? 'ui/rank/phb_img_07.png' : 'ui/rank/phb_img_08.png';
  }

  private openCard(event: PointerEvent) {
    // Keeps the tap from also reaching handlers on the nodes around the portrait, such as those of
    // the row.
    event.stopPropagation();
    // The handler is attached in the constructor, so a tap can come before setData has supplied an
    // entry.
    if (!this.place) return;
    FriendUtil.showPlayerDetail(this.place.getPlayerId(), this.place.getServerId(), event.target);
  }
}

function standingOf(place: Place) {
  // The two kinds of boards look up different tables with different ids. An id without a row gives
  // an empty text.
  if (place.getType() !== CmdRankType.popularity) {
    return PlayerIdentityRefMgr.it.getPlayerIdentityRefById(place.getIdentityRefId())?.name ?? '';
  }
  return BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(place.getPopularityLevel())?.name ?? '';
}

function scoreOf(place: Place, label: string) {
  const score = MathUtil.brief(place.getValue());
  if (place.getType() === CmdRankType.makeMoney) return `${score}/${Lang.p159}`;
  if (place.getType() !== CmdRankType.arena) return `${label}:${score}`;
  // Arena boards ignore the value and derive a building and a layer from the rank. This is the
  // real rank, not the 0 that showPlace uses beyond the limit. If the table has no position for
  // it, a fixed text is shown.
  const part = ArenaRankRefMgr.it.layerNumber(place.getRank());
  return part ? `${part.ref.buildingName}-${part.layer}${Lang.p219}` : Lang.zz94;
}
