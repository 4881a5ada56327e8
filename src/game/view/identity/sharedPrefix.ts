/** Prefix that guild members put before their names during the guild prefix activity (商会同名). Empty if there is none. */
import { eFnId } from '../../../core/defs/eFnId';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GuildNameProxy } from '../../../model/guild/GuildNameProxy';
import { GlobalData } from '../../../model/player/GlobalData';

export function sharedPrefix() {
  const { re } = GuildNameProxy;
  const isOn = GlobalData.player.guildId > 0 && OpenMgr.checkOpenId(eFnId.guildMass) && re.inActivityTime;
  return isOn ? re.prefixName : '';
}
