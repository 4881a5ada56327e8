/** The war of the guilds for the cities. */
import { AccountManager } from '../../src/login/account/AccountManager';
import { serverList } from '../backend/samples';

export const InvestServerList = () => {
  const accounts = AccountManager.ins();
  accounts.setServerList(serverList('localhost', 1, Date.now()));
  accounts.setLoginServer(accounts.getServerById(1) ?? null);
  return 'ChatDialogView';
};
