/** Tests requests and pushes over a real connection that is lost again and again. */
import { createServer } from 'node:http';
import { type AddressInfo, connect, createServer as createRelay, type Server, type Socket as Wire } from 'node:net';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { WebSocket } from 'ws';
import { GameServer } from '../../../sandbox/game/GameServer';
import { clock, timer } from '../../engine';
import { Socket, type SocketLink } from '../../engine/Socket';
import { AppFacade } from '../../framework/AppFacade';
import { NetLog } from '../log/loggers';
import { CmdCode } from './CmdCode';
import { ENetStatus } from './ENetStatus';
import { netContext } from './netContext';
import { SocketClient } from './SocketClient';
import { seeded } from './testing/seeded';
import { TestLogin } from './testing/TestLogin';
import { TestMask } from './testing/TestMask';

const COUNT = 300;
/** An IP address, because looking up a name takes too long: each millisecond counts as a second here. */
const HOST = '127.0.0.1';

/** The server's clock stands still. Otherwise the server would send an extra push at each full hour. */
const server = new GameServer({ now: () => 0 });
const web = createServer();
const random = seeded(20_240_229);
let cutsLeft = 0;
let cuts = 0;
let relay: Server;

beforeAll(async () => {
  NetLog.disableAll(false);
  clock.hold(0);
  server.attach(web);
  relay = createRelay((client) => join(client, connect((web.address() as AddressInfo).port, HOST)));
  await new Promise<void>((ready) => web.listen(0, HOST, ready));
  await new Promise<void>((ready) => relay.listen(0, HOST, ready));
  const { port } = relay.address() as AddressInfo;
  const options = { allowSynchronousEvents: false };
  Socket.open = () => new WebSocket(`ws://${HOST}:${port}/server`, options) as unknown as SocketLink;
});

afterAll(() => {
  SocketClient.it.disconnect();
  clock.release();
  relay.close();
  web.close();
});

/**
 * Forwards bytes between client and server. At random moments, it forwards only a part of them and closes the
 * connection.
 */
function join(client: Wire, game: Wire) {
  const end = () => {
    client.destroy();
    game.destroy();
  };
  for (const [from, to] of [
    [client, game],
    [game, client],
  ]) {
    // Otherwise, small messages wait for up to 40 ms, which the test's clock counts as 40 seconds.
    from.setNoDelay(true);
    from.on('data', (bytes) => {
      if (!cutsLeft || random() > 0.15) return to.write(bytes);
      cutsLeft--;
      cuts++;
      to.write(bytes.subarray(0, Math.floor(random() * bytes.length)), end);
    });
    from.on('close', end);
    from.on('error', end);
  }
}

it('neither loses nor repeats requests and pushes if the connection is cut at random moments', async () => {
  const mask = new TestMask();
  netContext.mask = mask;
  const login = new TestLogin();
  AppFacade.it.registerProxy(login);
  await login.enter();

  const runs: string[] = [];
  server.answer(CmdCode.PlayerRename, ({ newNickname = '' }) => {
    runs.push(newNickname);
    return { newNickname };
  });
  const heard: number[] = [];
  SocketClient.it.on(CmdCode.HourRefreshBc, heard, ({ hour }) => heard.push(hour));

  cutsLeft = 40;
  const replies: Promise<string>[] = [];
  let pushed = 0;
  const frame = async () => {
    clock.move(1000);
    timer.update();
    await new Promise((next) => setTimeout(next, 1));
    if (SocketClient.it.netStatus === ENetStatus.Idle) throw new Error('the client no longer tries to reconnect');
  };
  while (replies.length < COUNT || pushed < COUNT) {
    if (replies.length < COUNT && random() < 0.6) {
      const newNickname = `name ${replies.length}`;
      replies.push(SocketClient.it.send(CmdCode.PlayerRename, { newNickname }).then((reply) => reply.newNickname));
    }
    if (pushed < COUNT && random() < 0.6) server.push(login.playerId, CmdCode.HourRefreshBc, { hour: pushed++ });
    await frame();
  }
  const names = Array.from({ length: COUNT }, (_, i) => `name ${i}`);
  let answers: string[] | undefined;
  Promise.all(replies).then((all) => {
    answers = all;
  });
  for (let i = 0; i < 2000 && (!answers || heard.length < COUNT); i++) await frame();

  expect(cuts).toBe(40);
  expect(answers).toEqual(names);
  expect(runs.toSorted()).toEqual(names.toSorted());
  expect(heard).toEqual(Array.from({ length: COUNT }, (_, i) => i));
  expect(mask.shown).toBe(0);
  expect(SocketClient.it.netStatus).toBe(ENetStatus.Connected);
});
