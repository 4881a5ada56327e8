/**
 * Fills the dialog for a won or lost arena battle: shows both players, the items that the player has won, and the
 * hourly reward for their new rank.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Image, Label, List } from '../../../engine';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { FightProxy } from '../../../model/fight/FightProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { listGoods } from '../item/item/listGoods';
import { hourlyItem } from './hourlyItem';
import type { ArenaFighterItem } from './item/ArenaFighterItem';

/**
 * Names the parts that a result dialog must have, so any view with these fields can be passed in.
 * showArenaResult takes the ranks and rewards from ArenaProxy and the two players from the fight
 * report in FightProxy, so both should be filled before it is called. showRow is separate, so that
 * other code can show a row of rewards in the same way.
 */
interface ResultView {
  viewSelf: ArenaFighterItem;
  viewEnemy: ArenaFighterItem;
  imgHourly: Image;
  lbHourly: Label;
  list: List;
}

const [COLUMNS, CELL] = [5, 128];

export function showArenaResult({ viewSelf, viewEnemy, imgHourly, lbHourly, list }: ResultView) {
  const { rank, rsp } = ArenaProxy.re;
  const { selfLineup, enemyLineup } = FightProxy.re.fightReport ?? {};
  // Without rank data both ranks fall back to 0, and without a fight report the players are
  // undefined, which ArenaFighterItem.show accepts.
  const { newRank = 0, enemyRank = 0 } = rank ?? {};
  viewSelf.show(selfLineup?.player, newRank);
  viewEnemy.show(enemyLineup?.player, enemyRank);
  const hourly = hourlyItem(newRank);
  imgHourly.skin = hourly?.getItemIcon() ?? '';
  lbHourly.text = `${hourly?.count ?? 0}/${Lang.p220}`;
  showRow(list, rsp?.reward);
}

export function showRow(list: List, records: readonly CmdItemVO[] | undefined) {
  const items = ItemUtils.server2itemList(records);
  listGoods(list, items);
  GameUtil.setListItemMiddle(list, items.length, COLUMNS, CELL);
}
