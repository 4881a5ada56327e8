/** Who hasn't donated today needs a place among the day's donors; tells so where there is none. */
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
