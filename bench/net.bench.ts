/**
 * Measures how much longer a request takes through the client than encoding and decoding its messages alone. Also
 * measures the longest frame while very many messages arrive from the server.
 */
import '../src/engine/testing/headless';
import { create, fromBinary, toBinary } from '@bufbuild/protobuf';
import { stage } from '../src/engine';
import { Socket, type SocketLink } from '../src/engine/Socket';
import { ClientCmdDataSchema, ServerCmdDataSchema } from '../src/gen/proto/envelope_pb';
import { CmdItemUseReqMsgSchema, CmdItemUseRspMsgSchema } from '../src/gen/proto/item_pb';
import { NetLog } from '../src/runtime/log/loggers';
import { CmdCode } from '../src/runtime/net/CmdCode';
import { encodePush, encodeReply, encodeServerData } from '../src/runtime/net/protocol/protocol';
import { SocketClient } from '../src/runtime/net/SocketClient';
import { quickestOf } from './support/inTurns';

const MESSAGE_ID = Number(CmdCode.ItemUse);
const PUSHES = 10_000;
const request = { itemRefId: 200011, useCount: 3, extParams: '' };
const reply = encodeReply(CmdCode.ItemUse, {
  itemRefId: 200011,
  reward: [{ itemRefId: 100001, count: 4_500n, itemType: 1 }],
});

export async function figures() {
  NetLog.disableAll(false);
  const line = await connect();
  return [
    {
      name: 'request through the client, compared with encoding and decoding',
      ratio: await overhead(line),
      goal: 1.15,
    },
    {
      name: `longest frame while ${PUSHES} pushes arrive at once`,
      value: await quietest(() => burst(line)),
      unit: 'ms',
      goal: 50,
    },
  ];
}

/** Connects the client to a fake socket, which accepts all requests and never sends anything by itself. */
async function connect() {
  const line = { readyState: 1, send() {}, close() {} } as unknown as SocketLink;
  Socket.open = () => line;
  const connected = SocketClient.it.connect('localhost', 1);
  line.onopen?.({});
  await connected;
  return line;
}

const REQUESTS = 100;
const ROUNDS = 2000;
let clientIndex = 0;

async function overhead(line: SocketLink) {
  const frames = (first: number) => Array.from({ length: REQUESTS }, (_, index) => frame(first + index));
  const [through, least] = await quickestOf(
    ROUNDS,
    () => {
      const own = frames(clientIndex + 1);
      clientIndex += REQUESTS;
      return throughClient(line, own);
    },
    () => bare(frames(clientIndex + 1)),
  );
  return through / least;
}

/** Returns the milliseconds for all requests together. Reading the clock for each request would distort the result. */
async function throughClient(line: SocketLink, frames: readonly ArrayBuffer[]) {
  const arrivals = frames.map((data) => ({ data }));
  const start = performance.now();
  for (const arrival of arrivals) {
    const answered = SocketClient.it.send(CmdCode.ItemUse, request);
    line.onmessage?.(arrival);
    await answered;
  }
  return performance.now() - start;
}

function bare(frames: readonly ArrayBuffer[]) {
  const start = performance.now();
  for (const [index, data] of frames.entries()) {
    const bytes = new Uint8Array(data);
    const body = toBinary(CmdItemUseReqMsgSchema, create(CmdItemUseReqMsgSchema, request));
    const envelope = { messageId: MESSAGE_ID, clientIndex: index, clientTime: BigInt(Date.now()), data: body };
    toBinary(ClientCmdDataSchema, create(ClientCmdDataSchema, envelope));
    fromBinary(CmdItemUseRspMsgSchema, fromBinary(ServerCmdDataSchema, bytes).data);
  }
  return performance.now() - start;
}

/** Returns a reply in the form in which a WebSocket delivers it. */
function frame(index: number) {
  const envelope = { serverIndex: 1, clientIndex: index, result: true, messageId: MESSAGE_ID, data: reply };
  return encodeServerData(envelope).slice().buffer;
}

/** Measures three times and returns the best result, because other programs may disturb a measurement. */
async function quietest(measure: () => Promise<number>) {
  return Math.min(await measure(), await measure(), await measure());
}

async function burst(line: SocketLink) {
  const itemList = Array.from({ length: 18 }, (_, i) => ({ itemRefId: 100001 + i, count: 12_345_678n }));
  const push = encodePush(CmdCode.ItemBc, { itemList });
  const messageId = Number(CmdCode.ItemBc);
  const frames = Array.from(
    { length: PUSHES },
    (_, i) => encodeServerData({ serverIndex: i + 1, result: true, messageId, data: push }).slice().buffer,
  );
  const owned = new Map<number, bigint>();
  let applied = 0;
  SocketClient.it.on(CmdCode.ItemBc, owned, ({ itemList }) => {
    for (const { itemRefId, count } of itemList) owned.set(itemRefId, count);
    applied++;
  });

  const frame = longestFrame(() => applied < PUSHES);
  for (const data of frames) line.onmessage?.({ data });
  return frame;
}

/**
 * Draws 60 frames per second while `lasts` returns true, and returns the milliseconds of the longest frame. Counts only
 * the processor time of this program, because other programs may delay a frame.
 */
async function longestFrame(lasts: () => boolean) {
  let last = performance.now();
  let used = process.cpuUsage();
  let longest = 0;
  while (lasts()) {
    const untilNext = Math.max(0, last + 1000 / 60 - performance.now());
    await new Promise((next) => setTimeout(next, untilNext));
    last = performance.now();
    const { user, system } = process.cpuUsage(used);
    used = process.cpuUsage();
    longest = Math.max(longest, (user + system) / 1000);
    stage.step();
  }
  return longest;
}
