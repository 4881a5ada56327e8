/** Tests the connection to the game server: replies, error replies, pushes, unreadable messages and reconnection. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { GameError } from '../../../sandbox/game/GameError';
import { GameServer } from '../../../sandbox/game/GameServer';
import { MGNotifyName } from '../../core/defs/MGNotifyName';
import { NotifyName } from '../../core/defs/NotifyName';
import { clock, timer } from '../../engine';
import { Socket, type SocketLink } from '../../engine/Socket';
import { socketPair } from '../../engine/testing/socketPair';
import { AppFacade } from '../../framework/AppFacade';
import { host } from '../../framework/host';
import { Mediator } from '../../framework/Mediator';
import type { Notification } from '../../framework/Notification';
import { forgetSingles } from '../../framework/single';
import { NetLog } from '../log/loggers';
import { CmdCode } from './CmdCode';
import { ENetStatus } from './ENetStatus';
import { netContext } from './netContext';
import { decodeServerData, encodePush, encodeReply, encodeServerData } from './protocol/protocol';
import { type RequestEnvelope, SocketClient } from './SocketClient';
import { seeded } from './testing/seeded';
import { TestLogin } from './testing/TestLogin';
import { TestMask } from './testing/TestMask';

/**
 * The witness hears only these notifications. For any other name, `count` would return 0 even if
 * it had been sent.
 */
const HEARD = [
  MGNotifyName.NetError,
  MGNotifyName.SEND_BE_NET_ADD_CMD,
  NotifyName.FENG_HAO,
  NotifyName.START_SOCKET_RECONNECT,
  NotifyName.SOCKET_RECONNECT_SUC,
  NotifyName.SOCKET_RECONNECT_FAIL,
] as string[];

/**
 * Records notifications in the order in which they arrive, so that tests can count them or look at
 * the last one.
 */
class Witness extends Mediator {
  readonly heard: Notification[] = [];

  override listNotificationInterests() {
    return HEARD;
  }

  override handleNotification(notification: Notification) {
    this.heard.push(notification);
  }

  count(name: string) {
    return this.heard.filter((notification) => notification.getName() === name).length;
  }
}

let server: GameServer;
let login: TestLogin;
let mask: TestMask;
let witness: Witness;
/** The client's end of each connection that was opened in a test. */
let links: SocketLink[];
/**
 * While this is false, each new connection fails soon after it is opened.
 */
let isServerUp: boolean;

beforeEach(() => {
  forgetSingles();
  NetLog.disableAll(false);
  clock.hold(0);
  server = new GameServer();
  mask = new TestMask();
  netContext.mask = mask;
  // Treats each request as the result of a tap by the player. One test below also covers the
  // opposite.
  netContext.isAwaited = () => true;
  links = [];
  isServerUp = true;
  // Records each connection, so `links.at(-1)` is the current one, and `links.length` tells how
  // often the client has connected. Tests that replace this function no longer add to the list.
  Socket.open = () => {
    const link = isServerUp ? server.connect() : deadEnd();
    links.push(link);
    return link;
  };
  login = new TestLogin();
  AppFacade.it.registerProxy(login);
  witness = new Witness('Witness');
  AppFacade.it.registerMediator(witness);
});

afterEach(() => {
  SocketClient.it.disconnect();
  clock.release();
  // One test switches this on. Without the reset, it would apply to later tests too.
  host.isNative = false;
});

/** Returns a connection that fails. */
function deadEnd() {
  const [client] = socketPair();
  // The error comes later, because the client can set its handlers only after it has received the
  // connection.
  setImmediate(() => client.onerror?.({}));
  client.close();
  return client;
}

/** Moves the clock ahead in small steps, and handles the messages that arrive after each step. */
async function pass(ms: number) {
  // The last step covers the remainder: 1200 ms become steps of 500, 500 and 200 ms. Small steps
  // matter because the client's timers must get a chance to run between them, as they would in a
  // visible page.
  for (let left = ms; left > 0; left -= 500) {
    clock.move(Math.min(500, left));
    timer.update();
    await arrivals();
  }
}

async function arrivals() {
  // One round isn't enough. `Inbox`, for example, pauses with `setImmediate` after an event that
  // settled a promise, so a series of messages needs several rounds.
  for (let i = 0; i < 5; i++) await new Promise((next) => setImmediate(next));
}

/**
 * Closes the client's end of the newest connection, and waits until the loss has been noticed.
 */
const dropLine = () => {
  links.at(-1)?.close();
  return arrivals();
};

describe('the client', () => {
  it('rejects a request if there is no connection, and gives its index to the next request', async () => {
    await expect(SocketClient.it.send(CmdCode.HeartBeat)).rejects.toBe(-1);
    await login.enter();
    const first = witness.heard.find((notification) => notification.getName() === MGNotifyName.SEND_BE_NET_ADD_CMD);
    // The rejected request must not use up an index, so the first request that is really sent has
    // index 1.
    expect(first?.getBody<{ req: RequestEnvelope }>().req.clientIndex).toBe(1);
  });

  it('delivers pushes that come with a reply before the reply, and then hides the loading mask', async () => {
    await login.enter();
    server.answer(CmdCode.ItemUse, (_, call) => {
      // Adds a push to the message that carries the reply. The client must deliver it first, so
      // that code awaiting the reply already finds the new item count.
      call.tell(CmdCode.ItemBc, { itemList: [{ itemRefId: 1, count: 23n }] });
      return { reward: [{ itemRefId: 1, count: 3n }] };
    });
    const order: string[] = [];
    SocketClient.it.on(CmdCode.ItemBc, order, ({ itemList }) => order.push(`now ${itemList[0].count}`));
    const reply = SocketClient.it.send(CmdCode.ItemUse, { itemRefId: 200011, useCount: 2 });
    expect(mask.shown).toBe(1);
    order.push(`got ${(await reply).reward[0].count}`);
    expect(order).toEqual(['now 23', 'got 3']);
    expect(mask.shown).toBe(0);
  });

  it('passes on the code and the text of an error reply', async () => {
    await login.enter();
    server.answer(CmdCode.ItemUse, new GameError(102, '铜钱不足'));
    await expect(SocketClient.it.send(CmdCode.ItemUse, { itemRefId: 1 })).rejects.toBe(102);
    const tip = witness.heard.at(-1);
    // The notification carries the error code as its body and the server's text as its type. The
    // promise is rejected with the code alone.
    expect([tip?.getName(), tip?.getBody(), tip?.getType()]).toEqual([MGNotifyName.NetError, 102, '铜钱不足']);
    expect(mask.shown).toBe(0);
  });

  it('reads large replies', async () => {
    await login.enter();
    // 4000 characters of three bytes each in UTF-8, so the name alone takes 12,000 bytes.
    const name = '东市'.repeat(2000);
    server.answer(CmdCode.PlayerMansionInfo, { name });
    expect((await SocketClient.it.send(CmdCode.PlayerMansionInfo)).name).toBe(name);
  });

  it('never logs the account or the session ID', async () => {
    NetLog.enableAll(false);
    const lines: unknown[] = [];
    for (const method of ['log', 'debug', 'info', 'error'] as const) {
      vi.spyOn(console, method).mockImplementation((...line) => lines.push(...line));
    }
    // loglevel binds the console's methods when it builds a logger. Without rebuilding, the logger
    // would go on calling the real methods, and `lines` would stay empty.
    NetLog.rebuild();
    await login.enter('secret account');
    await SocketClient.it.send(CmdCode.PlayerMansionInfo);
    // The reconnection is part of the test, because it uses the session ID again.
    await dropLine();
    await pass(3000);
    vi.restoreAllMocks();
    // `JSON.stringify` throws on a bigint, so these values are turned into text first.
    const text = JSON.stringify(lines, (_, value) => (typeof value === 'bigint' ? String(value) : value));
    // Proves that messages were logged and that the reconnection took place. Otherwise the two
    // checks below would also pass with an empty log.
    expect(text).toContain(`Socket收到消息: ${CmdCode.PlayerReconnect}`);
    expect(text).not.toContain('secret account');
    expect(text).not.toContain(login.sessionId);
  });
});

describe('an unreadable message', () => {
  // The server's end of the connection. Tests write raw messages to it, without a `GameServer` in
  // between.
  let line: SocketLink;

  beforeEach(async () => {
    const [client, game] = socketPair();
    line = game;
    // Replaces the function that the outer `beforeEach` has set. Only the socket is connected and
    // no login is sent, so the first request of each test has index 1.
    Socket.open = () => client;
    await login.connectSocket();
  });

  const write = (frame: Uint8Array) => line.send(frame as Uint8Array<ArrayBuffer>);
  const bytes = new Uint8Array([0xff, 0xff, 0xff]);
  const items = encodePush(CmdCode.ItemBc, { itemList: [{ itemRefId: 7 }] });

  it.each([
    ['an unreadable body', { messageId: Number(CmdCode.ItemUse), data: bytes }],
    [
      'a body that is wrongly marked as compressed',
      { messageId: Number(CmdCode.ItemUse), data: bytes, compress: true },
    ],
    ['an unknown command', { messageId: 999, data: bytes }],
  ])('with %s rejects its request, but the pushes in it are still delivered', async (_, envelope) => {
    const heard: number[] = [];
    SocketClient.it.on(CmdCode.ItemBc, heard, ({ itemList }) => heard.push(itemList[0].itemRefId));
    const reply = SocketClient.it.send(CmdCode.ItemUse, { itemRefId: 1 });
    // The first push is unreadable and the second one is intact. The failure of the first must not
    // prevent the delivery of the second.
    const appendItem = [
      { id: Number(CmdCode.ItemBc), data: bytes },
      { id: Number(CmdCode.ItemBc), data: items },
    ];
    // Index 1 assigns the message to the request above, so that the client can reject it although
    // the body is useless.
    write(encodeServerData({ ...envelope, clientIndex: 1, result: true, appendData: { appendItem } }));
    await expect(reply).rejects.toBeInstanceOf(Error);
    expect(heard).toEqual([7]);
    expect(mask.shown).toBe(0);
  });

  it('does not break the connection, even if 10,000 of them arrive', async () => {
    const data = encodeReply(CmdCode.ItemUse, { itemRefId: 5, reward: [{ itemRefId: 6, count: 7n }] });
    // Index 999 belongs to no request, so even a fragment that happens to be readable can't settle
    // one.
    const whole = encodeServerData({ clientIndex: 999, result: true, messageId: Number(CmdCode.ItemUse), data });
    const random = seeded(7);
    for (let i = 0; i < 10_000; i++) {
      const noise = Uint8Array.from({ length: random() * 40 }, () => random() * 256);
      // Odd rounds send noise, and even rounds send the beginning of a valid message, cut off at a
      // random byte.
      write(i % 2 ? noise : whole.subarray(0, random() * whole.length));
    }
    // Sent only after the flood. Its reply shows that the client still reads messages on the same
    // connection.
    const reply = SocketClient.it.send(CmdCode.ItemUse, { itemRefId: 5 });
    write(encodeServerData({ clientIndex: 1, result: true, messageId: Number(CmdCode.ItemUse), data }));
    expect((await reply).itemRefId).toBe(5);
    expect(SocketClient.it.netStatus).toBe(ENetStatus.Connected);
  });
});

describe('a request that the server does not answer', () => {
  const rename = (newNickname: string) => SocketClient.it.send(CmdCode.PlayerRename, { newNickname });

  /** Holds back the replies to a command. The returned function delivers them. */
  function hold(code: string) {
    // Wraps the handler of the current connection, so a test must be connected before it calls
    // this. Messages with other commands pass through at once. A second call for another command
    // wraps the first wrapper, and both stay in effect.
    const link = links.at(-1)!;
    const { onmessage } = link;
    const held: { data: ArrayBuffer }[] = [];
    link.onmessage = (event: { data: ArrayBuffer }) => {
      if (String(decodeServerData(new Uint8Array(event.data)).messageId) === code) held.push(event);
      else onmessage?.(event);
    };
    return async () => {
      // Waits first, so that replies still on their way are caught too. `splice(0)` empties the
      // list, so a later call doesn't deliver the same replies twice.
      await arrivals();
      for (const event of held.splice(0)) onmessage?.(event);
      await arrivals();
    };
  }

  it('blocks taps for half a minute, and is still handled if the reply comes later', async () => {
    await login.enter();
    const deliver = hold(CmdCode.PlayerRename);
    const reply = rename('宁掌柜');
    const shown = [mask.shown];
    await pass(20_000);
    SocketClient.it.send(CmdCode.PlayerMansionSave, { name: '听雨轩' });
    // Still in time although the request has been sent, because the reply can't arrive before this
    // code yields.
    hold(CmdCode.PlayerMansionSave);
    shown.push(mask.shown);
    await pass(15_000);
    shown.push(mask.shown);
    await deliver();
    shown.push(mask.shown);
    await pass(20_000);
    // The mask counts one for each request that blocks taps. The second request adds to it at 20
    // s. At 35 s the first no longer blocks, and its late reply must not lower the count again. At
    // 55 s, the second has stopped blocking too.
    expect([...shown, mask.shown]).toEqual([1, 2, 1, 1, 0]);
    expect((await reply).newNickname).toBe('宁掌柜');
    // Slow replies lead to two error notifications here, but not to a new connection.
    expect([links.length, witness.count(MGNotifyName.NetError)]).toEqual([1, 2]);
  });

  it('fails in the end, and the next one works', async () => {
    await login.enter();
    const deliver = hold(CmdCode.PlayerRename);
    const settled = vi.fn();
    rename('宁掌柜').catch(settled);
    await pass(60_000);
    expect(settled).not.toHaveBeenCalled();
    await pass(15_000);
    // The request is given up between 60 and 75 s, with the code -2. A request that can't be sent
    // fails with -1 instead.
    expect(settled).toHaveBeenCalledWith(-2);
    // The reply to the abandoned request arrives now, and must not be taken for the reply to the
    // next one.
    await deliver();
    const next = rename('宁老板');
    // Replies to this command are still being held back, so the second one must be delivered
    // explicitly too.
    await deliver();
    expect((await next).newNickname).toBe('宁老板');
    expect(mask.shown).toBe(0);
  });

  it('does not fail because the web page was hidden for a long time', async () => {
    await login.enter();
    const deliver = hold(CmdCode.PlayerRename);
    const reply = rename('宁掌柜');
    // Ten minutes pass in one step with a single timer update, as after a page was hidden. In
    // small steps, the request would have failed after 75 s at the latest, so elapsed time alone
    // must not decide.
    clock.move(600_000);
    timer.update();
    await deliver();
    expect((await reply).newNickname).toBe('宁掌柜');
  });
});

describe('a lost connection', () => {
  it('delays requests and pushes until the client has reconnected', async () => {
    await login.enter();
    await dropLine();
    const reply = SocketClient.it.send(CmdCode.PlayerMansionSave, { name: '听雨轩' });
    // The player has no connection at this moment, so the push can arrive only through the
    // reconnection.
    server.push(login.playerId, CmdCode.HourRefreshBc, { hour: 5 });
    const hours: number[] = [];
    SocketClient.it.on(CmdCode.HourRefreshBc, hours, ({ hour }) => hours.push(hour));
    await pass(3000);
    expect((await reply).name).toBe('听雨轩');
    expect(hours).toEqual([5]);
    expect(witness.count(NotifyName.SOCKET_RECONNECT_SUC)).toBe(1);
    // The first attempt succeeds, so the notification that announces a longer reconnection isn't
    // sent.
    expect(witness.count(NotifyName.START_SOCKET_RECONNECT)).toBe(0);
  });

  it.each([true, false])(
    'no longer shows the loading mask after the reconnection (the player has just tapped: %s)',
    async (isAwaited) => {
      netContext.isAwaited = () => isAwaited;
      await login.enter();
      await dropLine();
      const before = mask.shown;
      await pass(3000);
      // The mask is visible during the interruption in both cases, even without a tap.
      expect([before, SocketClient.it.netStatus, mask.shown]).toEqual([1, ENetStatus.Connected, 0]);
    },
  );

  it('delivers missed replies and pushes in their original order', async () => {
    await login.enter();
    const order: string[] = [];
    SocketClient.it.on(CmdCode.ItemBc, order, ({ itemList }) => order.push(`now ${itemList[0].count}`));
    // The connection is lost right after sending, before the reply can be handled. The server
    // answers first and pushes afterwards, and the client must keep this order when it catches up.
    SocketClient.it.send(CmdCode.PlayerMansionSave, { name: '听雨轩' }).then(({ name }) => order.push(name));
    await dropLine();
    server.push(login.playerId, CmdCode.ItemBc, { itemList: [{ itemRefId: 1, count: 7n }] });
    await pass(3500);
    expect(order).toEqual(['听雨轩', 'now 7']);
  });

  it.each([
    ['a browser', false],
    ['the native shell', true],
  ])('is not restored after 20 failed attempts in %s', async (_, isNative) => {
    host.isNative = isNative;
    await login.enter();
    isServerUp = false;
    await dropLine();
    // After 57 s, not all 20 attempts have failed, so the client must still be trying.
    await pass(3000 * 19);
    expect(SocketClient.it.netStatus).toBe(ENetStatus.Reconnecting);
    await pass(3000 * 3);
    // The original connection and the 20 attempts. The further 9 s leave room for one more
    // attempt, which must not happen.
    expect(links.length).toBe(1 + 20);
    // One less than the number of attempts, because the last failure is announced by
    // `SOCKET_RECONNECT_FAIL` instead.
    expect(witness.count(NotifyName.START_SOCKET_RECONNECT)).toBe(19);
    expect(witness.count(NotifyName.SOCKET_RECONNECT_FAIL)).toBe(1);
    // Giving up also clears the session ID and hides the mask.
    expect([SocketClient.it.netStatus, login.sessionId, mask.shown]).toEqual([ENetStatus.Idle, null, 0]);
  });

  it.each([
    ['closes them at once', (link: SocketLink) => link.close()],
    ['never answers', () => {}],
  ])('is not restored if the server accepts new connections but %s', async (_, onFrame) => {
    await login.enter();
    Socket.open = () => {
      const link = server.connect();
      // Replaces `send`, so the server never receives the request to resume the session. The
      // connection itself opens normally, which alone must not count as success.
      return Object.assign(link, { send: () => onFrame(link) });
    };
    await dropLine();
    await pass(81_000);
    expect([SocketClient.it.netStatus, mask.shown]).toEqual([ENetStatus.Idle, 0]);
  });

  it('is restored if the server answers after a minute, and opens a dialog meanwhile', async () => {
    await login.enter();
    Socket.open = () => {
      const link = server.connect();
      // Taken before `send` is replaced below. Otherwise the delayed call would reach the
      // replacement and be delayed again, without end.
      const send = link.send.bind(link);
      return Object.assign(link, { send: (frame: Uint8Array<ArrayBuffer>) => timer.once(60_000, link, send, [frame]) });
    };
    await dropLine();
    const states: unknown[] = [];
    for (const ms of [25_000, 15_000, 25_000]) {
      await pass(ms);
      states.push([SocketClient.it.netStatus, mask.shown, witness.count(NotifyName.START_SOCKET_RECONNECT)]);
    }
    const { Reconnecting, Connected } = ENetStatus;
    // The states after 25, 40 and 65 s. At first the mask blocks the screen, then the dialog takes
    // its place, and finally the delayed answer restores the connection.
    expect(states).toEqual([
      [Reconnecting, 1, 0],
      [Reconnecting, 0, 1],
      [Connected, 0, 1],
    ]);
  });

  it('is not restored if the first attempt to reconnect takes 30 s', async () => {
    await login.enter();
    // A connection that stays in the connecting state. The error of `deadEnd` reaches only the
    // original object, not this copy, so the client hears nothing and must end the attempt by its
    // own time limit.
    Socket.open = () => ({ ...deadEnd(), readyState: 0, close() {}, send() {} });
    await dropLine();
    // The failure is due between 32.5 and 33 s after the loss, because the wait before the attempt
    // adds to its 30 s.
    await pass(32_500);
    expect(witness.count(NotifyName.SOCKET_RECONNECT_FAIL)).toBe(0);
    await pass(500);
    expect(witness.count(NotifyName.SOCKET_RECONNECT_FAIL)).toBe(1);
  });

  it('is restored even if the web page was hidden for a long time', async () => {
    await login.enter();
    await dropLine();
    // A single jump of ten minutes, far beyond the limits in the tests above, must still leave the
    // client a real attempt.
    clock.move(600_000);
    timer.update();
    await arrivals();
    expect([SocketClient.it.netStatus, witness.count(NotifyName.SOCKET_RECONNECT_FAIL)]).toEqual([
      ENetStatus.Connected,
      0,
    ]);
  });

  it.each([
    ['the server has logged the player out', () => server.kick(login.playerId), 1],
    ['the session has ended', () => Object.assign(login, { sessionId: 'gone' }) && dropLine(), 2],
  ])('is not restored if %s', async (_, happen, connections) => {
    await login.enter();
    // Runs only in the first case, when the server's push arrives.
    SocketClient.it.on(CmdCode.PlayerKick, login, () => {
      login.beKickedDesc = '账号异地登录';
    });
    await happen();
    await pass(3500);
    expect(witness.count(NotifyName.SOCKET_RECONNECT_FAIL)).toBe(1);
    expect(links.length).toBe(connections);
  });

  it('rejects waiting requests if the session has no ID, instead of sending them again', async () => {
    await login.enter();
    login.sessionId = '';
    const asked = vi.fn(() => ({}));
    server.answer(CmdCode.ItemUse, asked);
    await dropLine();
    const reply = SocketClient.it.send(CmdCode.ItemUse, { itemRefId: 1 });
    // The rejection happens during `pass`, before the check below is attached. Without this
    // handler, Node would report it as unhandled.
    reply.catch(() => {});
    await pass(3500);
    await expect(reply).rejects.toBe(-1);
    // The server must not receive the request, although the connection is restored.
    expect(asked).not.toHaveBeenCalled();
    expect(SocketClient.it.netStatus).toBe(ENetStatus.Connected);
  });
});

// The ban must reach the client over the open connection, without any request from the player.
it('reports that the player was banned', async () => {
  await login.enter();
  server.ban(login.playerId, '违规操作');
  await arrivals();
  expect(witness.count(NotifyName.FENG_HAO)).toBe(1);
});
