/** Shared code of two list entries for rank rewards in the guild war (商会争锋): one for guilds, one for players. */
import type { EInvestRankType } from '../../../../core/defs/EInvestRankType';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { Label, Node } from '../../../../engine';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRankMgr } from '../../../../model/invest/InvestRankMgr';
import { InvestState } from '../../../../runtime/net/protocol/enums';
import type { IdentityHeadItem } from '../../identity/item/IdentityHeadItem';

interface TierRow extends Node {
  lblRank: Label;
  boxHolder: Node;
  viewHead: IdentityHeadItem;
  lblName: Label;
  lblServer: Label;
  boxReward: Node;
}

/** How many of the top ranks are shown with the name of the guild or player. */
const FIRST = 3;
/** Vertical position of the rewards in layout pixels: with the name of a guild or player above them, and without. */
const [BELOW, ALONE] = [150, 72];
/** Offset in `EInvestRankType` from this week's leaderboards to last week's. */
const LAST = 2;

/** Shows the ranks that get a reward. For a top rank, also shows and returns the guild or player who has this rank. */
export function showTier(row: TierRow, tier: { refId: number; min: number; max: number }, board: EInvestRankType) {
  const { refId, min, max } = tier;
  row.lblRank.text = StringUtil.format(Lang.p508, min === max ? min : `${min}-${max} `);
  const isSettling = InvestProxy.re.getInvestInfoVO()?.state === InvestState.show;
  const holder = refId <= FIRST ? InvestRankMgr.it.getRankVO(board + (isSettling ? LAST : 0), refId) : null;
  row.boxHolder.visible = !!holder;
  row.boxReward.y = holder ? BELOW : ALONE;
  if (!holder) return null;
  row.lblServer.text = holder.serverName;
  row.viewHead.imgHead.skin = holder.iconSkin;
  row.viewHead.imgFrame.skin = holder.iconSkin1;
  row.viewHead.imgVip.visible = false;
  return holder;
}
