/*
 * Logs in to a simulated game server, requests the server groups through `RemoteProxy`, and
 * compares its answers before the reply, after it and after `clear`. The server's reply opens one
 * feature for servers 3 and 12, so a second feature, which the reply doesn't mention, must still
 * count as closed.
 */
import { expect, it } from 'vitest';
import { GameServer } from '../../../sandbox/game/GameServer';
import { Socket } from '../../engine/Socket';
import { AppFacade } from '../../framework/AppFacade';
import { NetLog } from '../log/loggers';
import { CmdCode } from './CmdCode';
import { netContext } from './netContext';
import { CmdRemoteFunction } from './protocol/enums';
import { RemoteProxy } from './RemoteProxy';
import { TestLogin } from './testing/TestLogin';

it('lists the servers that share a chat, until logout', async () => {
  NetLog.disableAll(false);
  const server = new GameServer();
  const { KuaFuChat, KuaFu_System_Rank } = CmdRemoteFunction;
  server.answer(CmdCode.ServerGroup, { groups: [{ funcType: KuaFuChat, serverId: [3, 12], isOpen: true }] });
  Socket.open = () => server.connect();
  // Only server 3 has a name. Server 12 shows the fallback, its ID followed by a suffix: '12服'.
  netContext.serverName = (id) => (id === 3 ? '锦官城' : null);
  const login = new TestLogin();
  AppFacade.it.registerProxy(login);
  await login.enter();
  const proxy = new RemoteProxy();
  expect([proxy.getFuncOpen(KuaFuChat), proxy.getChatServerStr()]).toEqual([false, '']);

  await proxy.send50000();
  expect([proxy.getFuncOpen(KuaFuChat), proxy.getChatServerStr()]).toEqual([true, '锦官城,12服']);
  expect(proxy.getFuncOpen(KuaFu_System_Rank)).toBe(false);

  proxy.clear();
  expect([proxy.getFuncOpen(KuaFuChat), proxy.getChatServerStr()]).toEqual([false, '']);
});
