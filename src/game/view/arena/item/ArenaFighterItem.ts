/** Shows one of the two players in the result of an arena battle, with the player's rank after the battle. */
import type { CmdBattlePlayerVO } from '../../../../gen/proto/battle_pb';
import { ArenaFighterItemUI } from '../../../../gen/ui/ui/arena/item/ArenaFighterItemUI';
import { ArenaRankRefMgr } from '../../../../model/arena/ArenaRankRefMgr';

export class ArenaFighterItem extends ArenaFighterItemUI {
  override $varName = 'ArenaFighterItem';

  show(player: CmdBattlePlayerVO | undefined, rank: number) {
    // Opponents who are controlled by the server have no player ID. Their `figure` is the ID of a portrait.
    if (!player || player.playerId > 0) this.viewHead.setData(player?.playerPersonality ?? []);
    else this.viewHead.setDataById(Number.parseInt(player.figure, 10) || 0, 0);
    this.lbName.text = player?.nickname ?? '';
    this.lbRank.text = String(rank);
    this.lbPartition.text = ArenaRankRefMgr.it.layerNumber(rank)?.ref.buildingName ?? '';
  }
}
