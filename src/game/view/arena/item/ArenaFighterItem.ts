/** One side of an arena battle, with the rank that she has now. */
import type { CmdBattlePlayerVO } from '../../../../gen/proto/battle_pb';
import { ArenaFighterItemUI } from '../../../../gen/ui/ui/arena/item/ArenaFighterItemUI';
import { ArenaRankRefMgr } from '../../../../model/arena/ArenaRankRefMgr';

export class ArenaFighterItem extends ArenaFighterItemUI {
  override $varName = 'ArenaFighterItem';

  show(player: CmdBattlePlayerVO | undefined, rank: number) {
    // A computer's side names its picture alone.
    if (!player || player.playerId > 0) this.viewHead.setData(player?.playerPersonality ?? []);
    else this.viewHead.setDataById(Number.parseInt(player.figure, 10) || 0, 0);
    this.lbName.text = player?.nickname ?? '';
    this.lbRank.text = String(rank);
    this.lbPartition.text = ArenaRankRefMgr.it.layerNumber(rank)?.ref.buildingName ?? '';
  }
}
