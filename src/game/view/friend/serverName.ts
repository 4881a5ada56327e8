/** A server's name, or its number where the list of servers lacks it. */
import { Lang } from '../../../core/text/Lang';
import { AccountManager } from '../../../login/account/AccountManager';

export const serverName = (id: number) => AccountManager.ins().getServerById(id)?.name ?? id + Lang.x32;
