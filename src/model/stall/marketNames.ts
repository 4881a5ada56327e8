/** How players of several servers are called. */
import { AccountManager } from '../../login/account/AccountManager';

const serverName = (serverId: number) => AccountManager.ins().getServerById(serverId)?.name ?? `S${serverId}`;

/** As it stands before her name. */
export const serverTag = (serverId: number) => `[${serverName(serverId)}]`;

export const isOwnServer = (serverId: number) => AccountManager.ins().getLoginServer()?.id === serverId;

export { serverName };
