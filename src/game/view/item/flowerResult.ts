/** Fills the two dialogs that open after one player has given flowers to another. */
import type { Image, Label } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ItemVO } from '../../../model/item/ItemVO';
import type { Personality } from '../../../model/player/PlayerData';
import { RankProxy } from '../../../model/rank/RankProxy';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import type { IdentityHeadItem } from '../identity/item/IdentityHeadItem';
import { type GainLabels, showFlowerGains } from './flowerGains';

/** The other player, who has given the flowers or received them. */
export interface Partner {
  playerId: number;
  nickname: string;
  vipLevel: number;
  playerPersonality: readonly Personality[];
}

export type FlowerArgs = readonly [partner: Partner | undefined, flowerId: number, count: number, ...unused: unknown[]];

interface ResultView extends GainLabels {
  viewHead: IdentityHeadItem;
  lbName: Label;
  imgFlower: Image;
  lbCount: Label;
}

export function showFlowers(view: ResultView, [partner, flowerId, count]: FlowerArgs) {
  view.viewHead.setData(partner?.playerPersonality ?? []);
  view.viewHead.setVip(partner?.vipLevel ?? 0, partner?.playerId ?? 0);
  view.lbName.text = partner?.nickname ?? '';
  view.imgFlower.skin = new ItemVO(flowerId, count).getItemIcon();
  view.lbCount.text = `×${count}`;
  showFlowerGains(view, flowerId, count);
  // Updates the charm leaderboard if it is open.
  if (ViewMgr.it.getMediator('RankMain')) RankProxy.re.send2203(CmdRankType.charmRank);
}
