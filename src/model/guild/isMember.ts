/** She belongs to a guild. An account without a role does not. */
import { GlobalData } from '../player/GlobalData';

export const isMember = () => GlobalData.isPlayer && GlobalData.player.guildId > 0;
