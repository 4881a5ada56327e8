/** Names of the servers that take part in the cross-server market (南唐商圈), where their players fight for stalls. */
import { AccountManager } from '../../login/account/AccountManager';

const serverName = (serverId: number) => AccountManager.ins().getServerById(serverId)?.name ?? `S${serverId}`;

/** Returns the name of a server in brackets, to put it before the name of a player. */
export const serverTag = (serverId: number) => `[${serverName(serverId)}]`;

export const isOwnServer = (serverId: number) => AccountManager.ins().getLoginServer()?.id === serverId;

export { serverName };
