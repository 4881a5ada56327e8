/** List entry for a player on the current leaderboard by wealth, which decides who becomes the next spokesman (代言人). */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import type { CmdSpokesmanPlayer, CmdSpokesmanRankRow } from '../../../../gen/proto/spokesman_pb';
import { SpokesmanNowRankItemUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanNowRankItemUI';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { serverName } from '../../../../model/kfRankActivity/serverName';
import { hasMedal, showRank } from '../../common/showRank';

/** Background and text colour for the first three ranks, and for all others. */
const [FIRST, OTHER] = [
  { ground: 'ui/rank/phb_img_07.png', color: '#bd5438' },
  { ground: 'ui/rank/phb_img_08.png', color: '#bf653d' },
];

export class SpokesmanNowRankItem extends SpokesmanNowRankItemUI {
  override $varName = 'SpokesmanNowRankItem';
  /**
   * Player of the latest setData call, or undefined if that row had no player data. The tap
   * handler is attached once in the constructor and reads this field at the tap, so it opens the
   * details of whoever the row shows at that moment.
   */
  private player: CmdSpokesmanPlayer | undefined;

  constructor() {
    super();
    this.viewHead.on(NodeEvent.Tap, this, () => {
      if (this.player) FriendUtil.showPlayerDetail(this.player.playerId, this.player.serverId);
    });
  }

  /**
   * The caller chooses the label, which goes in front of the shortened score with a colon between
   * them.
   */
  setData({ rank, score, playerInfo }: CmdSpokesmanRankRow, label: string) {
    this.player = playerInfo;
    // Background and name colour are chosen together and set on each call, so a row that goes from
    // a medal rank to a lower one loses the look of the first three.
    const { ground, color } = hasMedal(rank) ? FIRST : OTHER;
    this.imgRankBg.skin = ground;
    this.lblName.color = color;
    showRank(this.imgRank, this.lblRank, rank, { disc: true });
    this.lblScore.text = `${label}:${MathUtil.brief(longToNumber(score))}`;
    // The lines above need only rank and score, while those below read the player data, which may
    // be missing.
    if (!playerInfo) return;
    const { playerId, playerName, serverId, avatar, avatarFrame, vipLevel, identityRefId } = playerInfo;
    this.viewHead.setDataById(avatar, avatarFrame);
    this.viewHead.setVip(vipLevel, playerId);
    this.lblName.text = playerName;
    // An identity without an entry gives an empty text, which also clears the one from an earlier
    // player.
    this.lblBusiness.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
    this.lblServer.text = `[${serverName(serverId)}]`;
  }

  /**
   * Changes only the highlight. Since setData leaves the highlight alone, whoever fills the row
   * has to call this as well when the selection changes.
   */
  select(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }
}
