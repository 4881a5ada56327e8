/** A server's name, or its number where the list of servers lacks it. */
import { Lang } from '../../core/text/Lang';
import { AccountManager } from '../../login/account/AccountManager';

export const serverName = (serverId: number) =>
  AccountManager.ins().getServerById(serverId)?.name ?? serverId + Lang.x32;
