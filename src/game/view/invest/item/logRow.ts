/** Functions for list entries in the logs of the guild war (商会争锋): they show players, and texts about battles. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { escapeMarkup, type Image, type PointerEvent } from '../../../../engine';
import type { CmdInvestPlayerVO } from '../../../../gen/proto/invest_pb';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import type { WarPlayer } from '../../../../model/invest/warRecords';
import { serverName } from '../../../../model/kfRankActivity/serverName';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import type { IdentityHeadItem } from '../../identity/item/IdentityHeadItem';

/**
 * The player fields that the helpers here need, so that rows can pass any record which has them.
 * The helpers fill a row's portrait, build its texts and open the details of a player. Texts
 * follow one path: the player name is escaped, inserted together with the location name, and the
 * result is recoloured for a light background.
 */
export type Shown = Pick<
  WarPlayer,
  'playerId' | 'playerName' | 'guildName' | 'serverId' | 'avatar' | 'avatarFrame' | 'vipLevel'
>;

/**
 * For a missing player it uses 0 for each value, so a reused row doesn't keep the previous
 * player's portrait.
 */
export function showHead(row: { viewHead: IdentityHeadItem; imgVip: Image }, player: Shown | undefined) {
  row.viewHead.setDataById(player?.avatar ?? 0, player?.avatarFrame ?? 0);
  // The row has its own VIP image, so the one inside the portrait is hidden to avoid showing the
  // level twice.
  row.viewHead.imgVip.visible = false;
  row.imgVip.skin = PathUtil.getHeadVip(player?.vipLevel ?? 0);
}

export const serverOf = ({ serverId }: Shown) => StringUtil.format(Lang.m170, serverName(serverId));

/** Makes highlighted names darker, because their colour is meant for a dark background. */
const onPaper = (text: string) => text.replaceAll('#fd6969', '#b23a22');

/**
 * For texts whose first placeholder is the player and whose second is the location. The result is
 * markup, so the name is escaped first; otherwise characters in it could be read as tags.
 */
export const tell = (text: string, player: CmdInvestPlayerVO | undefined, pointId: number) =>
  onPaper(StringUtil.format(text, escapeMarkup(player?.playerName ?? ''), InvestUtils.getCityPointName(pointId)));

/**
 * Same as tell with the placeholders swapped. Without a player, the second value is an empty
 * string.
 */
export const tellPlace = (text: string, pointId: number, player?: CmdInvestPlayerVO) =>
  onPaper(StringUtil.format(text, InvestUtils.getCityPointName(pointId), escapeMarkup(player?.playerName ?? '')));

/**
 * Does nothing if the log names no player.
 */
export const openPlayer = (player: Shown | undefined, event: PointerEvent) => {
  if (player) ViewMgr.it.pushFrom(event.target, 'InvestPlayerDetails', player);
};
