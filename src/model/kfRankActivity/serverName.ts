/** A server's name, as boards of several servers show it. */
import { Lang } from '../../core/text/Lang';
import { AccountManager } from '../../login/account/AccountManager';

export const serverName = (serverId: number) =>
  AccountManager.ins().getServerById(serverId)?.name ?? serverId + Lang.x32;
