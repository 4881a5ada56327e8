/** What the names of a guild's members begin with while they all take one. */
import { eFnId } from '../../../core/defs/eFnId';
import { callByName } from '../../../framework/callByName';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GlobalData } from '../../../model/player/GlobalData';

export function sharedPrefix() {
  const isOn = GlobalData.player.guildId > 0 && OpenMgr.checkOpenId(eFnId.guildMass);
  return (isOn && (callByName('GuildNameProxy', 'getPrefixName') as string | undefined)) || '';
}
