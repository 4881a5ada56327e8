/** List entry for a player who has won a role, in the pop-up after the star tower's auditions. */
import type { CmdBuildingStarNewRankPlayer } from '../../../../gen/proto/buildingStarNew_pb';
import { BuildingNewStarPumpItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarPumpItemUI';
import { AccountManager } from '../../../../login/account/AccountManager';

const BRACKETS = 2;

export class BuildingNewStarPumpItem extends BuildingNewStarPumpItemUI {
  override $varName = 'BuildingNewStarPumpItem';

  setData({ rank, playerName, serverId, difficulty, score }: CmdBuildingStarNewRankPlayer) {
    this.lbRank.text = String(rank);
    this.lbName.text = playerName;
    this.lbServer.text = AccountManager.ins().getServerNameById(serverId, BRACKETS);
    this.viewRole.setData(difficulty);
    this.lbHeat.text = String(score);
  }
}
