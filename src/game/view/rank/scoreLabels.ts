/** Names of the scores that leaderboards compare, such as power or intimacy. */
import { Lang } from '../../../core/text/Lang';
import { CmdRankType as Board } from '../../../runtime/net/protocol/enums';

/** Text before the score, by leaderboard. Cross-server leaderboards have the same ids as those of a single server. */
export const scoreLabels: Partial<Record<number, string>> = {
  [Board.power]: Lang.p411,
  [Board.vehicleScore]: Lang.p411,
  [Board.petPower]: Lang.p411,
  [Board.clothingCount]: Lang.p636,
  [Board.soulmateIntimacy]: Lang.p637,
  [Board.charmRank]: Lang.x196,
  [Board.clothesRank]: Lang.p394,
};
for (let board = Board.buildingFurnitureValue1; board <= Board.buildingFurnitureValue8; board++) {
  scoreLabels[board] = Lang.m26;
}
