/** Tests what clients rely on: each request runs once and is answered, and a session can be resumed. */
import { randomBytes } from 'node:crypto';
import { inflateSync } from 'node:zlib';
import { beforeEach, expect, it, vi } from 'vitest';
import { Day, Hour, Minute } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import type { SocketLink } from '../../src/engine/Socket';
import { CommonName } from '../../src/model/common/CommonName';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { ChatChannel } from '../../src/runtime/net/protocol/enums';
import {
  type CommandTypes,
  decodeReply,
  decodeServerData,
  encodeClientData,
  encodeRequest,
  type ServerCmdData,
} from '../../src/runtime/net/protocol/protocol';
import { BackOffice } from '../backend/BackOffice';
import { addFeature } from './allFeatures';
import { GameServer } from './GameServer';
import { Session } from './Session';
import { ZONE } from './serverZone';

/**
 * Speaks the raw protocol over a link. A refusal comes back from `ask` as an envelope with
 * `result: false`, whereas the `ask` of a player from `server.join` rejects.
 */
class Client {
  readonly received: ServerCmdData[] = [];
  isOpen = true;

  constructor(private readonly link: SocketLink) {
    link.onmessage = ({ data }) => {
      const envelope = decodeServerData(new Uint8Array(data));
      // Inflates the data on arrival, so that tests can pass it straight to `decodeReply`. The
      // `compress` flag stays set in the stored envelope.
      this.received.push(envelope.compress ? { ...envelope, data: inflateSync(envelope.data) } : envelope);
    };
    link.onclose = () => {
      this.isOpen = false;
    };
  }

  /**
   * Finds the answer by `clientIndex` alone and takes the first match. A new request therefore
   * needs an unused index; with a repeated one, this returns the earlier answer at once. If no
   * answer arrives, the poll times out and fails the test.
   */
  async ask<C extends keyof CommandTypes>(code: C, clientIndex: number, request?: CommandTypes[C]['req']) {
    const data = request && encodeRequest(code, request);
    this.link.send(encodeClientData({ messageId: Number(code), clientIndex, data }) as Uint8Array<ArrayBuffer>);
    const answer = () => this.received.find((envelope) => envelope.clientIndex === clientIndex) as ServerCmdData;
    await expect.poll(answer).toBeTruthy();
    return answer();
  }

  /**
   * Uses up index 1, so later requests of the same client start at 2.
   */
  async enter(openId: string) {
    const { data } = await this.ask(CmdCode.PlayerReg, 1, { clientVO: { openId } });
    return decodeReply(CmdCode.PlayerReg, data);
  }
}

/**
 * Polling can't show that something doesn't arrive. This pause gives a surplus reply the time to
 * come in before a test counts the messages.
 */
const settled = () => new Promise((next) => setTimeout(next, 10));

let server: GameServer;

async function newClient() {
  const link = server.connect();
  const client = new Client(link);
  await expect.poll(() => link.readyState).toBe(1);
  return client;
}

beforeEach(() => {
  // Without options, nothing is saved to disk and everybody may log in. Tests that need their own
  // clock or login check replace this server before they connect anybody.
  server = new GameServer();
});

it('runs a request only once if the client sends it twice', async () => {
  const client = await newClient();
  await client.enter('a');
  const run = vi.fn(() => ({}));
  server.answer(CmdCode.ShopPurchaseItem, run);
  await client.ask(CmdCode.ShopPurchaseItem, 2, { count: 1 });
  // Returns immediately, because the first answer with index 2 is already in `received`. The
  // server skips the repeated index without replying, which `settled` then gives time to disprove.
  await client.ask(CmdCode.ShopPurchaseItem, 2, { count: 1 });
  await settled();
  // One run of the handler, and two messages: the reply to the login and a single reply to the
  // purchase.
  expect([run.mock.calls.length, client.received.length]).toEqual([1, 2]);
});

it.each([
  ['a negative count', CmdCode.ItemUse, { itemRefId: 200011, useCount: -1 }],
  ['a missing count', CmdCode.ItemUse, { itemRefId: 200011 }],
  ['a 64-bit count of zero', CmdCode.PlayerGmItem, { itemId: 1, count: 0n }],
  [
    'a negative count in a nested record',
    CmdCode.ItemSplit,
    {
      split: [
        { refId: 1, count: 1 },
        { refId: 1, count: -1 },
      ],
    },
  ],
] as const)('refuses %s', async (_, code, request) => {
  const client = await newClient();
  await client.enter('a');
  // Has to be a function: `reply` decodes and checks a request only if there is a handler to call,
  // and would send a fixed reply object unchecked. As this handler accepts everything, the refusal
  // must come from the check before it.
  server.answer(code, () => ({}));
  expect(await client.ask(code, 2, request as object)).toMatchObject({ result: false, errorCode: 2 });
});

it.each([
  ['without a login', false, CommonName.VipCustomerHead, '[7]'],
  ['under an unknown key', true, 'Rumours', '[7]'],
  ['that is not valid JSON', true, CommonName.VipCustomerHead, '['],
  ['that contains other values than ids', true, CommonName.VipCustomerHead, '["7"]'],
])('refuses to save a shared list %s', async (_, isIn, key, value) => {
  const client = await newClient();
  if (isIn) await client.enter('a');
  const answer = await client.ask(CmdCode.GlobalAppendInfoSave, 2, { append: { key, value } });
  // Looks at the stored lists as well as the error code, because a refused request must leave
  // nothing behind.
  expect([answer.errorCode, server.world.state('appends', () => ({}))]).toEqual([2, {}]);
});

it("answers all known commands in the client's batch request at startup, even those without a handler", async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const client = await newClient();
  await client.enter('a');
  const codes = [CmdCode.ItemList, CmdCode.VehicleInfoList].map(Number);
  const { data } = await client.ask(CmdCode.PlayerAllData, 2, { cmdCode: [...codes, 999] });
  const batch = decodeReply(CmdCode.PlayerAllData, data).data;
  // The unknown command 999 is left out without failing the batch, and the others keep the order
  // in which they were requested.
  expect(batch.map(({ cmdCode }) => cmdCode)).toEqual(codes);
  expect(decodeReply(CmdCode.ItemList, batch[0].data).item.length).toBeGreaterThan(3);
});

it('resumes a session only for its own player', async () => {
  const { sessionId, player } = await (await newClient()).enter('a');
  const playerId = player?.playerId ?? 0;
  server.push(playerId, CmdCode.HourRefreshBc, { hour: 5 });
  const resume = async (asked: number) => {
    // `severIndex` 1 says that the first message has arrived, so just the later ones are sent
    // again. Here that is the one push.
    const request = { sessionId, playerId: asked, severIndex: 1 };
    const envelope = await (await newClient()).ask(CmdCode.PlayerReconnect, 9, request);
    const { result, messages } = decodeReply(CmdCode.PlayerReconnect, envelope.data);
    return { serverIndex: envelope.serverIndex, result, messages };
  };
  // The wrong player asks first. This must neither reveal the waiting push nor use up the session,
  // since the right player resumes it next.
  expect(await resume(playerId + 1)).toMatchObject({ serverIndex: 0, result: false, messages: [] });
  const { serverIndex, result, messages } = await resume(playerId);
  expect([serverIndex, result, messages.map((frame) => decodeServerData(frame).messageId)]).toEqual([0, true, [60009]]);
});

it('delivers chat messages and pranks that were sent while a connection was down', async () => {
  const { sessionId, player } = await (await newClient()).enter('a');
  const playerId = player?.playerId ?? 0;
  const other = await server.join('other');
  server.cut(playerId);
  await other.ask(CmdCode.SendChat, { channel: ChatChannel.World, msg: '有人吗' });
  await other.ask(CmdCode.PrankOther, { targetId: playerId, prankOptId: 10 });
  const request = { sessionId, playerId, severIndex: 1 };
  const { data } = await (await newClient()).ask(CmdCode.PlayerReconnect, 9, request);
  const missed = decodeReply(CmdCode.PlayerReconnect, data).messages.map((frame) => decodeServerData(frame).messageId);
  // Other pushes may have been kept too, so this checks only that these two are among them.
  expect(missed).toEqual(expect.arrayContaining([CmdCode.ChatBc, CmdCode.PlayerPrankBc].map(Number)));
});

it.each([
  ['the next login, if the victim has left', false, true],
  ['a restored connection, and not again at the next login', true, false],
])('shows a prank at %s', async (_, isBack, isShown) => {
  let now = Date.now();
  server = new GameServer({ now: () => now });
  const { sessionId, player } = await (await newClient()).enter('a');
  const playerId = player?.playerId ?? 0;
  const other = await server.join('other');
  server.cut(playerId);
  // Counted from the cut, the prank happens at minute 1 and the victim returns at minute 2.
  now += Minute;
  await other.ask(CmdCode.PrankOther, { targetId: playerId, prankOptId: 10 });
  now += Minute;
  if (isBack) {
    const client = await newClient();
    await client.ask(CmdCode.PlayerReconnect, 9, { sessionId, playerId, severIndex: 1 });
    // Answering a request sets the player's `lastSeenTime` to minute 2, which is after the prank.
    // Without a return, it is still minute 0 when the next login begins.
    await client.ask(CmdCode.HeartBeat, 10);
  }
  const { player: again } = await (await newClient()).enter('a');
  expect(again?.prank?.loginShow).toBe(isShown);
});

it('limits the size of notes that a client saves, and of messages that are kept for a disconnected player', async () => {
  const player = await server.join('player');
  const note = (key: string, value: string) => player.ask(CmdCode.PlayerAppendInfoSave, { append: { key, value } });
  await note('seen', '1'.repeat(100_000));
  // Saving the same key again must be accepted, although both values together have 200,000
  // characters.
  await note('seen', '2'.repeat(100_000));
  await expect(note('more', '字'.repeat(20_000))).rejects.toMatchObject({ code: 2 });
  const session = new Session(null);
  // Random bytes hardly shrink when compressed, so about 5 MB really pile up. The oldest messages
  // are dropped: a client that has seen none gets null because of the gap, while one that has seen
  // 40 gets messages 41 to 50.
  for (let count = 0; count < 50; count++) session.push({ id: 1, data: randomBytes(100_000) });
  expect([session.missedSince(0), session.missedSince(40)?.length]).toEqual([null, 10]);
});

it('resumes a session after a short break, but not after a long one', async () => {
  let now = 0;
  server = new GameServer({ now: () => now });
  const { sessionId, player } = await (await newClient()).enter('a');
  const playerId = player?.playerId ?? 0;
  const comesBack = async (minutes: number) => {
    server.cut(playerId);
    // The server notices the cut with a delay. The clock may move only after that, or the break
    // would seem shorter than intended.
    await expect.poll(() => server.isOnline(playerId)).toBe(false);
    now += minutes * Minute;
    server.catchUp();
    const request = { sessionId, playerId, severIndex: 1 };
    const { data } = await (await newClient()).ask(CmdCode.PlayerReconnect, 9, request);
    return decodeReply(CmdCode.PlayerReconnect, data).result;
  };
  // The breaks run one after another on the same session, so the long one must come last: it ends
  // the session.
  expect([await comesBack(20), await comesBack(25), await comesBack(90)]).toEqual([true, true, false]);
});

it.each([
  ['HeartBeat', CmdCode.HeartBeat],
  ['SevenDaySignInfo', CmdCode.SevenDaySignInfo],
] as const)('counts a new login day at the first %s if the connection was down at midnight', async (_, code) => {
  // Ten minutes before midnight in the server's time zone. With an offset of 8 hours, for example,
  // this is 15:50 UTC. Adding 20 minutes later leads to 00:10 of the next day.
  let now = 24 * Hour - ZONE * Hour - 10 * Minute;
  server = new GameServer({ now: () => now });
  const { sessionId, player } = await (await newClient()).enter('a');
  const playerId = player?.playerId ?? 0;
  server.cut(playerId);
  now += 20 * Minute;
  // Lets midnight pass on the server while the player has no connection. No timer does this here,
  // because `attach` isn't called.
  server.catchUp();
  const client = await newClient();
  await client.ask(CmdCode.PlayerReconnect, 9, { sessionId, playerId, severIndex: 1 });
  await client.ask(code, 10);
  expect(server.sum(server.world.byId(playerId)!, 'loginDay')).toBe(2);
});

it('lets an account log in only if the operator server has checked it', async () => {
  const office = new BackOffice();
  server = new GameServer({ isChecked: (...login) => office.isChecked(...login) });
  await office.reply('/account/register.do', { userName: 'ning', password: 'x' });
  await office.reply('/account/login.do', { userName: 'ning', password: 'x' });
  const answer = JSON.parse((await office.reply('/account/check.do', { openId: 'ning' })) ?? '');
  const clientVO = { sign: answer.serverSign, loginCheckTime: BigInt(answer.loginCheckTime) };
  const client = await newClient();
  // The signature was issued for `ning`, so it must not work for another account. The same
  // connection can still log in afterwards.
  expect((await client.ask(CmdCode.PlayerLogin, 1, { clientVO: { ...clientVO, openId: 'somebody' } })).result).toBe(
    false,
  );
  expect((await client.ask(CmdCode.PlayerLogin, 2, { clientVO: { ...clientVO, openId: 'ning' } })).result).toBe(true);
});

it('disconnects the first device when the account logs in on a second one', async () => {
  const first = await newClient();
  await first.enter('a');
  await (await newClient()).enter('a');
  // Waits for the close first, so that the kick is certain to be the last message received.
  await expect.poll(() => first.isOpen).toBe(false);
  expect(first.received.at(-1)?.messageId).toBe(Number(CmdCode.PlayerKick));
});

it('replies even if a feature fails after the request, and sends the missing changes with the next reply', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let isBroken = false;
  let declaration = '开张';
  const check = () => {
    if (isBroken) throw new Error('broken');
  };
  const record = () => {
    check();
    return { declaration };
  };
  addFeature('broken', { follow: check, record });
  server.answer(CmdCode.HeartBeat, (_, call) => {
    call.give([[eItem.DIAMONDS, 5]]);
    return {};
  });
  const ning = await server.join('ning');
  // Reads the current `declaration` at each call. After the change below, it looks for the new
  // text, and the old one no longer counts.
  const owned = () => [
    ning.heard(CmdCode.ItemBc).length,
    ning.heard(CmdCode.PlayerBc).some(({ attr }) => attr.some(({ stringValue }) => stringValue === declaration)),
  ];
  isBroken = true;
  declaration = '打烊';
  // Would reject if the failing feature spoiled the request. The diamonds arrive, but the new
  // declaration is missing.
  await ning.ask(CmdCode.HeartBeat);
  const meanwhile = owned();
  isBroken = false;
  await ning.ask(CmdCode.HeartBeat);
  // The declaration changed during the failure and not since. It must still count as unsent, or
  // the second reply would leave it out.
  expect([meanwhile, owned()]).toEqual([
    [1, false],
    [2, true],
  ]);
});

it('lets players log in even if a feature fails', async () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const fails = () => {
    throw new Error('broken');
  };
  server.kick((await server.join('ning')).id);
  // Moves to the next day, so that the second login has a new login day to count while the feature
  // is failing.
  server.ahead(Day);
  addFeature('broken', { record: fails, onCount: fails });
  await server.join('ning');
  // Proves that the broken feature was really called; otherwise the test would pass without
  // testing anything.
  expect(report).toHaveBeenCalled();
});
