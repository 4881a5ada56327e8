/** How places are shown: the first three by a medal, names with their server where there are several. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Image, Label, List } from '../../../engine';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import type { ReceptionBand } from '../../../model/feast/receptionTables';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { serverName } from '../../../model/kfRankActivity/serverName';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { ItemBox } from '../item/item/ItemBox';

const MEDALS = 3;

interface Place {
  imgRank: Image;
  lblRank: Label;
}

export function showPlace({ imgRank, lblRank }: Place, rank: number, name = `${rank}`) {
  const hasMedal = rank > 0 && rank <= MEDALS;
  imgRank.skin = hasMedal ? PathUtil.getRankIcon2(rank) : '';
  lblRank.text = hasMedal ? '' : name;
}

export const nameOf = (serverId: number, name: string) =>
  FeastProxy.re.getServerIds().length > 1 ? `${serverName(serverId)}.${name}` : name;

/** Her place, or her guild's. */
export const ownPlace = (rank = -1) => `${Lang.p183}:${rank > 0 ? rank : Lang.p174}`;

const A_ROW = 5;

/** Nothing where there is no reward. */
export function showGoods(list: List, reward: string | undefined, perRow = A_ROW) {
  const goods = ItemUtils.design2itemList(reward);
  GameUtil.setList(list, goods, ItemBox);
  GameUtil.setListItemMiddle(list, goods.length, perRow);
}

/** What a range of places brings. */
export function showBand(row: Place & { listReward: List }, { max, name, reward }: ReceptionBand) {
  showPlace(row, max, name);
  GameUtil.setList(row.listReward, ItemUtils.design2itemList(reward), ItemBox);
}
