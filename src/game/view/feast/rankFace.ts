/** How the boards tell places and what they bring, and names with their server where there are several. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Image, Label, List } from '../../../engine';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import type { ReceptionBand } from '../../../model/feast/receptionTables';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { serverName } from '../../../model/kfRankActivity/serverName';
import { placeText, showRank } from '../common/showRank';
import { listGoods } from '../item/item/listGoods';

export const nameOf = (serverId: number, name: string) =>
  FeastProxy.re.getServerIds().length > 1 ? `${serverName(serverId)}.${name}` : name;

/** Her place, or her guild's. */
export const ownPlace = (rank?: number) => `${Lang.p183}:${placeText(rank)}`;

const A_ROW = 5;

/** Nothing where there is no reward. */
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

/** What a range of places brings. */
export function showBand(row: Band, { max, name, reward }: ReceptionBand) {
  showRank(row.imgRank, row.lblRank, max, { name });
  listGoods(row.listReward, reward);
}
