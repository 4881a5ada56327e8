/** Checks whether the player can donate: the guild limits how many members may donate on the same day. */
import { Lang } from '../../../../core/text/Lang';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildLevelRefMgr } from '../../../../model/guild/config/GuildLevelRefMgr';
import { GuildProxy } from '../../../../model/guild/GuildProxy';

export function checkTipsDonorPlace() {
  const guild = GuildProxy.re.guildInfoData;
  const level = GuildLevelRefMgr.it.getGuildLevelRefById(guild?.baseInfo?.level ?? 0);
  const isFree = !guild || !level || guild.isConstruct || guild.constructPeopleNum < level.dailyGuildPeopleLimit;
  if (!isFree) UIHelper.showTips(Lang.p443);
  return isFree;
}
