/** Shows names, ranks and rewards on the leaderboards of the welcome feast. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Image, Label, List } from '../../../engine';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import type { ReceptionBand } from '../../../model/feast/receptionTables';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { serverName } from '../../../model/kfRankActivity/serverName';
import { placeText, showRank } from '../common/showRank';
import { listGoods } from '../item/item/listGoods';

/**
 * Returns a player's or guild's name. If several servers take part in the feast, the server's name is in front of it.
 */
export const nameOf = (serverId: number, name: string) =>
  FeastProxy.re.getServerIds().length > 1 ? `${serverName(serverId)}.${name}` : name;

/** Returns the text for the rank of the player, or of their guild. */
export const ownPlace = (rank?: number) => `${Lang.p183}:${placeText(rank)}`;

const A_ROW = 5;

/** Shows the items of a reward in the middle of the list. Empties the list if there is no reward. */
export function showGoods(list: List, reward: string | undefined, perRow = A_ROW) {
  const goods = ItemUtils.design2itemList(reward);
  listGoods(list, goods);
  GameUtil.setListItemMiddle(list, goods.length, perRow);
}

interface Band {
  imgRank: Image;
  lblRank: Label;
  listReward: List;
}

/** Shows a range of ranks and the reward for it. */
export function showBand(row: Band, { max, name, reward }: ReceptionBand) {
  showRank(row.imgRank, row.lblRank, max, { name });
  listGoods(row.listReward, reward);
}
