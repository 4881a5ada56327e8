/** Function that returns the name of a server, or its number if the server list doesn't contain it. */
import { Lang } from '../../core/text/Lang';
import { AccountManager } from '../../login/account/AccountManager';

export const serverName = (serverId: number) =>
  AccountManager.ins().getServerById(serverId)?.name ?? serverId + Lang.x32;
