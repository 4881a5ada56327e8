/** Returns true if the player is in a guild. False if no player is logged in. */
import { GlobalData } from '../player/GlobalData';

export const isMember = () => GlobalData.isPlayer && GlobalData.player.guildId > 0;
