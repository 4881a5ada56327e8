/**
 * List entry for a player or a server in a cross-server contest (跨服冲榜). A tap on a server's name opens the list of its
 * players.
 */
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { KFChallengeRankListItemUI } from '../../../../gen/ui/ui/kfChallengeRank/item/KFChallengeRankListItemUI';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import type { KFChallengeRankListPersonVO } from '../../../../model/kfRankActivity/KFChallengeRankListPersonVO';
import { KFChallengeRankListServerVO } from '../../../../model/kfRankActivity/KFChallengeRankListServerVO';
import { KFChallengeRankProxy } from '../../../../model/kfRankActivity/KFChallengeRankProxy';
import { showRank } from '../../common/showRank';

/**
 * Shows one place of a leaderboard, and picks the layout and the tap actions by whether the place
 * is a `KFChallengeRankListServerVO`. The constructor attaches the tap handlers once, and
 * `setData` replaces the stored place, which the handlers read only when a tap comes. An entry can
 * therefore be filled again with another place without new handlers. A server's place is sent on
 * as an event, while a tap on a player's portrait opens the details directly.
 */
const NAME = { player: 202, server: 110 };

export class KFChallengeRankListItem extends KFChallengeRankListItemUI {
  override $varName = 'KFChallengeRankListItem';
  private place: KFChallengeRankListPersonVO | KFChallengeRankListServerVO | null = null;

  constructor() {
    super();
    this.face.head.on(NodeEvent.Tap, this, this.openCard);
    this.lbName.on(NodeEvent.Tap, this, this.openServer);
    this.lbAside.on(NodeEvent.Tap, this, this.openServer);
  }

  setData(place: KFChallengeRankListPersonVO | KFChallengeRankListServerVO) {
    this.place = place;
    const isServer = place instanceof KFChallengeRankListServerVO;
    showRank(this.imgRank, this.lbRank, place.rank, { disc: true });
    this.face.visible = !isServer;
    // Without a portrait, both labels move left from 202 to 110.
    this.lbName.x = this.lbAside.x = isServer ? NAME.server : NAME.player;
    if (!isServer) this.face.setPlayer(place);
    this.lbName.text = place.getNickname();
    this.lbAside.text = isServer ? '查看本城上榜者' : KFChallengeRankProxy.re.getServerName(place.getServerId());
    this.lbValue.text = MathUtil.brief(place.getValue());
  }

  private openCard(event: PointerEvent) {
    // The place is null until the first `setData`, and a server has no player id to look up.
    if (!this.place || this.place instanceof KFChallengeRankListServerVO) return;
    event.stopPropagation();
    FriendUtil.showPlayerDetail(this.place.getPlayerId(), this.place.getServerId(), event.target);
  }

  private openServer() {
    // Both labels carry this handler for players too, so the check makes their taps do nothing.
    if (this.place instanceof KFChallengeRankListServerVO)
      EventCenter.event(KFChallengeRankProxy.KFEventClickServerName, this.place);
  }
}
