/**
 * List entry for a rank in the star tower's auditions. Shows the player who has the rank. If nobody has it, shows the
 * heat (score) that is needed for it.
 */
import { NodeEvent } from '../../../../engine';
import type { CmdBuildingStarNewRankPlayer } from '../../../../gen/proto/buildingStarNew_pb';
import { BuildingNewStarAuditionRankItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarAuditionRankItemUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { opens } from '../../../../mg/view/common/opens';
import { BuildingStarNewRankRefMgr } from '../../../../model/buildingStar/BuildingStarNewRankRefMgr';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { showRank } from '../../common/showRank';

/** Player on the leaderboard. If nobody has the rank, only `rank` is set. */
export type HeatPlace = Pick<CmdBuildingStarNewRankPlayer, 'rank'> & Partial<CmdBuildingStarNewRankPlayer>;

const BRACKETS = 2;

export class BuildingNewStarAuditionRankItem extends BuildingNewStarAuditionRankItemUI {
  override $varName = 'BuildingNewStarAuditionRankItem';
  private place: HeatPlace | null = null;

  constructor() {
    super();
    opens(this.btnLook, 'BuildingNewStarSchemeRankPreView', () => this.place?.playerId ?? 0);
    this.head.on(NodeEvent.Tap, this, () => {
      const { playerId = 0, serverId = 0 } = this.place ?? {};
      FriendUtil.showPlayerDetail(playerId, serverId);
    });
  }

  setData(place: HeatPlace) {
    this.place = place;
    const { rank, playerId = 0, playerPersonality = [], vipLevel = 0, playerName = '', serverId = 0 } = place;
    const role = BuildingStarNewRankRefMgr.it.getRef(rank);
    const isHeld = playerId > 0;
    showRank(this.imgRank, this.lbRank, rank);
    this.viewRole.setData(role?.difficulty ?? 0);
    this.boxPlayer.visible = this.btnLook.visible = this.lbHeat.visible = isHeld;
    this.lbEmpty.visible = !isHeld;
    this.boxNeed.visible = !isHeld && !!role?.heat;
    this.lbNeed.text = String(role?.heat ?? '');
    if (!isHeld) return;
    this.head.setData(playerPersonality);
    this.head.setVip(vipLevel, playerId);
    this.lbName.text = playerName;
    this.lbServer.text = AccountManager.ins().getServerNameById(serverId, BRACKETS);
    this.lbHeat.text = String(place.score);
  }
}
