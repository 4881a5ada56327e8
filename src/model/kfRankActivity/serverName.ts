/** Functions that return the name of a server, or its number if the server list doesn't contain it. */
import { Lang } from '../../core/text/Lang';
import { AccountManager } from '../../login/account/AccountManager';

export const serverName = (serverId: number) =>
  AccountManager.ins().getServerById(serverId)?.name ?? serverId + Lang.x32;

/** Leaves out the server number if the name begins with it, such as "S7". */
export const plainServerName = (serverId: number) =>
  AccountManager.ins().getServerById(serverId)?.getNameReplace().trim() || serverName(serverId);
