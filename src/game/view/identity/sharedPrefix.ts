/** What the names of a guild's members begin with while they all take one. */
import { eFnId } from '../../../core/defs/eFnId';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GuildNameProxy } from '../../../model/guild/GuildNameProxy';
import { GlobalData } from '../../../model/player/GlobalData';

export function sharedPrefix() {
  const { re } = GuildNameProxy;
  const isOn = GlobalData.player.guildId > 0 && OpenMgr.checkOpenId(eFnId.guildMass) && re.inActivityTime;
  return isOn ? re.prefixName : '';
}
