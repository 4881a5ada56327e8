/**
 * Conditions that unlock items in the item shops, such as a level or last season's rank. Items with an unknown
 * condition stay locked.
 */
import { CmdKfRankType, CmdRankType } from '../../runtime/net/protocol/enums';
import { BuildingStarNewProxy } from '../buildingStar/BuildingStarNewProxy';
import { InvestRankMgr } from '../invest/InvestRankMgr';
import { GlobalData } from '../player/GlobalData';
import { RankProxy } from '../rank/RankProxy';
import { StallAreaRefMgr } from '../stall/StallAreaRefMgr';
import { StallProxy } from '../stall/StallProxy';
import type { ShopItemRef } from './ShopItemRefMgr';

type Rule = (parameter: string) => boolean;

const atLeast =
  (reached: () => number): Rule =>
  (parameter) =>
    reached() >= Number.parseInt(parameter, 10);

/**
 * Condition that the player's rank is at least as good as the parameter. A rank of 0 or less means that the player has
 * none.
 */
const ranked =
  (rank: () => number | null | undefined): Rule =>
  (parameter) => {
    const place = rank() ?? 0;
    return place > 0 && place <= Number.parseInt(parameter, 10);
  };

const rankOn = (type: CmdRankType | CmdKfRankType) => ranked(() => RankProxy.re.myRankVO(type)?.getRank());

function lastSeasonsStar() {
  const season = BuildingStarNewProxy.re.getBuildingNewStarMainVO().getSeason();
  return season && BuildingStarNewProxy.re.getMyRank(season - 1)?.rank;
}

/** Conditions that unlock items. The keys are values of `purchaseAuthority` in `ShopItemRef`. */
const rules: Partial<Record<number, Rule>> = {
  1: (parameter) => {
    const [from, to] = parameter.split('_').map(Number);
    return from <= GlobalData.player.level && GlobalData.player.level <= to;
  },
  2: atLeast(() => GlobalData.player.vipLevel),
  3: atLeast(() => GlobalData.player.guildLevel),
  4: ranked(() => GlobalData.player.arenaMaxRank),
  5: (parameter) => {
    const area = StallAreaRefMgr.it.getStallAreaRefById(Number.parseInt(parameter, 10));
    return !!area && StallProxy.re.canUnlock(area);
  },
  6: rankOn(CmdKfRankType.kfStallLastRank),
  7: rankOn(CmdKfRankType.kfStallGuildLastRank),
  8: rankOn(CmdRankType.stallLastRank),
  9: rankOn(CmdRankType.stallGuildLastRank),
  10: ranked(() => InvestRankMgr.it.myLastInfo?.rank),
  11: ranked(lastSeasonsStar),
};

export const isUnlocked = ({ purchaseAuthority, parameter }: ShopItemRef) =>
  !!rules[purchaseAuthority]?.(String(parameter));
