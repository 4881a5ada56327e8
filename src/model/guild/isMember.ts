/** Checks whether a player is logged in and belongs to a guild. */
import { GlobalData } from '../player/GlobalData';

export const isMember = () => GlobalData.isPlayer && GlobalData.player.guildId > 0;
