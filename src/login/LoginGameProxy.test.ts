/** Tests the session on a game server: login, registration, lost connections and forced logouts. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { GameError } from '../../sandbox/game/GameError';
import { GameServer } from '../../sandbox/game/GameServer';
import { Global } from '../core/defs/Global';
import { NotifyName } from '../core/defs/NotifyName';
import { clock, timer } from '../engine';
import { Socket } from '../engine/Socket';
import { AppFacade } from '../framework/AppFacade';
import { EventCenter } from '../framework/EventCenter';
import { forgetSingles } from '../framework/single';
import { TimerManager } from '../framework/TimerManager';
import { GlobalData } from '../model/player/GlobalData';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { LogMgr } from '../runtime/log/loggers';
import { CmdCode } from '../runtime/net/CmdCode';
import { ENetStatus } from '../runtime/net/ENetStatus';
import { SocketClient } from '../runtime/net/SocketClient';
import { SdkPlatform } from '../sdk/SdkPlatform';
import { AccountManager } from './account/AccountManager';
import { ServersVO } from './account/ServersVO';
import { ServerVO } from './account/ServerVO';
import { LoginGameProxy } from './LoginGameProxy';
import { openBackOffice } from './testing/backOffice';

/**
 * The server's clock reads this value plus the held clock, so a test that lets no time pass can
 * expect exactly this number.
 */
const SERVER_TIME = 1_700_000_000_000;

let server: GameServer;
let session: LoginGameProxy;
/**
 * Gets one entry per opened connection, so its length counts the connects, and `links[0]` is the
 * connection made in `beforeEach`.
 */
let links: ReturnType<GameServer['connect']>[];
/**
 * Collects the texts and the numbers in one array, so their order relative to each other is
 * checked too. The same array is the caller of the event listener, so `afterEach` must remove the
 * listener before the next test replaces the array.
 */
let reports: unknown[];
let openings: number;

class Channel extends SdkPlatform {
  override submitPlayerData(turn: string) {
    reports.push(turn);
  }

  override enterServer({ isNewPlayer }: { isNewPlayer?: number }) {
    reports.push(isNewPlayer);
  }
}

beforeEach(async () => {
  LogMgr.disableAll();
  forgetSingles();
  clock.hold(0);
  openBackOffice();
  GlobalData.dispose();
  Global.isLogin = false;
  WindowMgr.ins().url = 'http://localhost/';
  SdkPlatform.instance = new Channel();
  reports = [];
  openings = 0;
  EventCenter.ED.on(NotifyName.LOAD_OPENING_RES, reports, () => openings++);
  server = new GameServer({ now: () => SERVER_TIME + clock.now() });
  links = [];
  // Has to be in place before `connectSocket` runs below. `ServersVO.curServer` must be set by
  // then as well, because `connectSocket` does nothing without it.
  Socket.open = () => {
    links.push(server.connect());
    return links.at(-1)!;
  };
  session = new LoginGameProxy();
  AppFacade.it.registerProxy(session);
  AccountManager.ins().setAccountInfo({ openId: 'ning' });
  const entry = { id: 1, name: 'one', address: 'localhost', port: 1, state: 2, priority: 1 };
  ServersVO.curServer = new ServerVO(entry);
  AccountManager.ins().setLoginServer(ServersVO.curServer);
  await session.connectSocket();
});

afterEach(() => {
  EventCenter.ED.offAllCaller(reports);
  session.clear();
  SocketClient.it.disconnect();
  clock.release();
});

/**
 * Moves the clock in steps of one second, so a timer runs close to the second at which it is due.
 * The four turns of the event loop give a request, its reply and the code awaiting it time to
 * finish before the next step.
 */
async function wait(seconds: number) {
  for (let i = 0; i < seconds; i++) {
    clock.move(1000);
    timer.update();
    for (let turn = 0; turn < 4; turn++) await new Promise((next) => setTimeout(next));
  }
}

async function register() {
  await session.sendPlayerLogin();
  await session.sendPlayerReg(1, '');
}

/** Lets the server answer all requests except heartbeats. */
function ignoreHeartBeats() {
  // Keeps the real method before it is replaced on this one server. It is called with `server` as
  // `this`, which a detached method would lose.
  const { handle } = server as unknown as { handle(session: object, request: { messageId: number }): void };
  Object.assign(server, {
    handle(session: object, request: { messageId: number }) {
      // Without the conversion a number would be compared with text. They are never equal, so
      // heartbeats would be answered too.
      if (String(request.messageId) !== CmdCode.HeartBeat) handle.call(server, session, request);
    },
  });
}

it('logs in an account that has no character yet, then creates the character', async () => {
  await session.sendPlayerLogin();
  expect([GlobalData.isNew, GlobalData.isPlayer, Global.isLogin, openings]).toEqual([true, false, false, 0]);
  await session.sendPlayerReg(1, '');
  expect([GlobalData.isNew, GlobalData.player.playerId > 0, Global.isLogin, openings]).toEqual([false, true, true, 1]);
  expect(reports).toEqual(['CreateRole', 'SelectServer', 'SelectRole', 'EnterGame', 1]);
  expect(TimerManager.getServerNowTime()).toBe(SERVER_TIME);
});

it('starts no session if the server refuses the login', async () => {
  // The rejected request leaves `sendPlayerLogin` before `takeWelcome`, so neither the session id
  // nor the login flag is set.
  server.answer(CmdCode.PlayerLogin, new GameError(102));
  await expect(session.sendPlayerLogin()).rejects.toBe(102);
  expect([session.sessionId, Global.isLogin, openings]).toEqual([null, false, 0]);
});

it("keeps the server's time up to date until the connection ends", async () => {
  await register();
  // Sets the client's clock far back, so only the reply to a heartbeat, due after 30 seconds, can
  // lift it above `SERVER_TIME`.
  TimerManager.instance.syncTime(0);
  await wait(31);
  expect(TimerManager.getServerNowTime()).toBeGreaterThan(SERVER_TIME);
  SocketClient.it.disconnect();
  // Long enough for one beat, which finds the client idle and stops its own loop. If the loop
  // survived, the 61 seconds after the new connection would contain two more beats.
  await wait(31);
  const send = vi.spyOn(SocketClient.it, 'send');
  await session.connectSocket();
  await wait(61);
  expect(send).not.toHaveBeenCalled();
});

it('continues the same session after the connection was lost', async () => {
  await register();
  const { sessionId } = session;
  links[0].close();
  await wait(5);
  expect([links.length, SocketClient.it.netStatus, session.sessionId]).toEqual([2, ENetStatus.Connected, sessionId]);
  await expect(SocketClient.it.send(CmdCode.PlayerRename, { newNickname: '宁掌柜' })).resolves.toMatchObject({
    newNickname: '宁掌柜',
  });
});

it('reconnects if the server stops answering', async () => {
  await register();
  // Requests still go out, but replies are lost. The beat at 30 seconds clears `hasHeard`, and the
  // one at 60 seconds finds it still false and renews the connection.
  links[0].onmessage = null;
  const renamed = SocketClient.it.send(CmdCode.PlayerRename, { newNickname: '宁掌柜' });
  await wait(65);
  expect([links.length, SocketClient.it.netStatus]).toEqual([2, ENetStatus.Connected]);
  await expect(renamed).resolves.toMatchObject({ newNickname: '宁掌柜' });
});

it('reconnects again if the new connection dies as well before a heartbeat is answered', async () => {
  await register();
  links[0].send = () => {};
  await wait(60);
  const { open } = Socket;
  // Affects the second connection only, since it puts the previous `open` back at once. The third
  // connection therefore works normally.
  Socket.open = (address) => {
    const link = open(address);
    const { send } = link;
    // Only the first request reaches the server: the one that continues the session.
    link.send = (data) => {
      link.send = () => {};
      send.call(link, data);
    };
    Socket.open = open;
    return link;
  };
  await wait(10);
  // The second connection swallows this request, so it can only resolve if it is sent again on the
  // third one.
  const renamed = SocketClient.it.send(CmdCode.PlayerRename, { newNickname: '宁掌柜' });
  await wait(60);
  expect([links.length, SocketClient.it.netStatus]).toEqual([3, ENetStatus.Connected]);
  await expect(renamed).resolves.toMatchObject({ newNickname: '宁掌柜' });
});

it('keeps the connection while anything arrives, even if heartbeats get no reply', async () => {
  await register();
  ignoreHeartBeats();
  for (let beats = 0; beats < 8; beats++) {
    // The reply to this request sets `hasHeard` again between two beats, which is all that keeps
    // the connection over these 240 seconds.
    void SocketClient.it.send(CmdCode.PlayerRename, { newNickname: `宁掌柜${beats}` });
    await wait(30);
  }
  expect([links.length, SocketClient.it.netStatus]).toEqual([1, ENetStatus.Connected]);
});

it('keeps the connection if the next heartbeat is due right after the one at a full hour', async () => {
  await register();
  ignoreHeartBeats();
  await wait(28);
  // Makes the client send an extra heartbeat at 28 seconds, which gets no reply. That path leaves
  // `hasHeard` alone; if it cleared the flag, the regular beat at 30 seconds would take the
  // connection for dead.
  server.push(GlobalData.player.playerId, CmdCode.HourRefreshBc, { hour: 5 });
  await wait(5);
  expect([links.length, SocketClient.it.netStatus]).toEqual([1, ENetStatus.Connected]);
});

it("doesn't reconnect after the server has logged the player out, and forgets the reason before the next login", async () => {
  await register();
  // Must be set before the connection closes, because the reason is what prevents the reconnect.
  session.beKickedType = 0;
  expect(session.beKickedDesc).toBe('账号异地登录');
  links[0].close();
  await wait(5);
  expect([links.length, session.sessionId]).toEqual([1, null]);
  session.clear();
  expect(session.beKickedDesc).toBeUndefined();
});
