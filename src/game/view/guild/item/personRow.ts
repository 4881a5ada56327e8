/** Shows a player in a list entry of the guild: portrait, name, power, merchant rank, and whether they are online. */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { presence } from '../../../../core/util/presence';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdGuildPlayerInfo } from '../../../../gen/proto/guild_pb';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { identityTag } from '../../../../model/guild/GuildMemberListItemShowVO';
import type { IdentityHeadItem } from '../../identity/item/IdentityHeadItem';

/**
 * Names the parts that a row needs so that showPerson can fill it, whichever class it belongs to.
 * The title image and the presence label are optional, and showPerson skips those that a row
 * lacks. leadToCard works apart from this and needs only a portrait node and a way to get the
 * player's id.
 */
interface PersonRow {
  head: IdentityHeadItem;
  lbName: Label;
  lbPower: Label;
  lbTitle: Label;
  imgTitle?: Image;
  lbOnline?: Label;
}

export function showPerson(row: PersonRow, info: CmdGuildPlayerInfo) {
  const { head, lbName, lbPower, lbTitle, imgTitle, lbOnline } = row;
  head.setData(info.playerPersonality);
  head.setVip(info.vipLevel, info.playerId);
  lbName.text = info.nickname;
  lbPower.text = MathUtil.brief(longToNumber(info.power));
  // An identity without a config entry leaves the title empty.
  lbTitle.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(info.identityRefId)?.name ?? '';
  // identityTag returns a pair: the first value is the skin of the image, the second the outline
  // colour of the title. Rows without the image therefore keep their own outline.
  if (imgTitle) [imgTitle.skin, lbTitle.strokeColor] = identityTag(info.identityRefId);
  // Copies the fields that presence returns straight onto the label, so their names have to match
  // properties of Label.
  if (lbOnline) Object.assign(lbOnline, presence(info.online, longToNumber(info.offlineTime)));
}

/** Opens the player's profile when their portrait (`head`) is tapped. */
export function leadToCard(head: Node, playerId: () => number) {
  head.on(NodeEvent.Tap, head, ({ target }: PointerEvent) => FriendUtil.showPlayerDetailView(playerId(), target));
}
