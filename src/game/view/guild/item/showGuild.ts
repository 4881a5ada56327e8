/** Draws what the rows of all lists of guilds have in common. */
import { MathUtil } from '../../../../core/util/MathUtil';
import type { Image, Label } from '../../../../engine';
import type { GuildListItemShowVO } from '../../../../model/guild/GuildListItemShowVO';

type Row = { imgBadge: Image } & Record<'lbName' | 'lbLv' | 'lbId' | 'lbCount' | 'lbPower' | 'lbDeclaration', Label>;

export function showGuild(row: Row, guild: GuildListItemShowVO) {
  row.imgBadge.skin = guild.getBadgeSkin();
  row.lbName.text = guild.getName();
  row.lbLv.text = `Lv.${guild.getLevel()}`;
  row.lbId.text = String(guild.getID());
  row.lbCount.text = `${guild.getMemberCount()}/${guild.getMemberLimitCount()}`;
  row.lbPower.text = MathUtil.brief(guild.getPower());
  row.lbDeclaration.text = guild.getDeclaration().replace(/\r?\n/g, ' ');
}
