/** What the rows of rewards share: the places that a tier is for, and who has the one of the first three. */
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

const FIRST = 3;
/** Of the rewards, below somebody's name and without one. */
const [BELOW, ALONE] = [150, 72];
/** Last week's kinds of board. */
const LAST = 2;

/** The holder; none for tiers of more than one place. */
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
