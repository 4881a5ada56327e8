/** Shows the name, emblem, level and other data of a guild in a list entry. */
import { MathUtil } from '../../../../core/util/MathUtil';
import type { Image, Label } from '../../../../engine';
import type { GuildListItemShowVO } from '../../../../model/guild/GuildListItemShowVO';

/**
 * Lets different rows share one way to show a guild: a row passes itself, and its nodes have to
 * carry these names. showGuild then overwrites each of them, so nothing remains of an earlier
 * guild.
 */
type Row = { imgBadge: Image } & Record<'lbName' | 'lbLv' | 'lbId' | 'lbCount' | 'lbPower' | 'lbDeclaration', Label>;

export function showGuild(row: Row, guild: GuildListItemShowVO) {
  row.imgBadge.skin = guild.getBadgeSkin();
  row.lbName.text = guild.getName();
  row.lbLv.text = `Lv.${guild.getLevel()}`;
  row.lbId.text = String(guild.getID());
  row.lbCount.text = `${guild.getMemberCount()}/${guild.getMemberLimitCount()}`;
  row.lbPower.text = MathUtil.brief(guild.getPower());
  // Line breaks become spaces, so "a\r\nb" turns into "a b".
  row.lbDeclaration.text = guild.getDeclaration().replace(/\r?\n/g, ' ');
}
