/** Loads the startup data of all features, with many requests in each message. */
import { timer } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import type { BaseProxy, InitRequest } from '../../framework/BaseProxy';
import { LoginLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { type CommandTypes, decodeReply } from '../../runtime/net/protocol/protocol';
import { SocketClient } from '../../runtime/net/SocketClient';

/** Maximum number of requests in one message. */
const CHUNK_SIZE = 120;
/** Milliseconds between two messages. */
const PAUSE = 10;

/**
 * Sends the startup requests of all features, and resolves when all replies have been handled. Only logs missing
 * replies and errors, so that the player can still enter the game.
 * The timer between two messages belongs to `owner`.
 */
export async function fetchStartupData(owner: object) {
  const requests = [...AppFacade.it.model.proxyMap.values()].flatMap(requestsOf);
  const waiting = new Map(requests.map(({ cmdCode, fn }) => [Number(cmdCode), fn]));
  const codes = requests.map(({ cmdCode }) => Number(cmdCode));
  for (let from = 0; from < codes.length; from += CHUNK_SIZE) {
    if (from) await new Promise<void>((next) => timer.once(PAUSE, owner, next, [], false));
    await fetchChunk(codes.slice(from, from + CHUNK_SIZE), waiting);
  }
  for (const code of waiting.keys()) LoginLog.error(`服务端未实现初始化请求：${code}`);
}

function requestsOf(proxy: BaseProxy): InitRequest[] {
  try {
    return [proxy.getInitReqFns() ?? []].flat();
  } catch (error) {
    LoginLog.error(`${proxy.getProxyName()} can't list its startup requests`, error);
    return [];
  }
}

/**
 * Sends some of the startup requests, and handles their replies. The server may send the replies in any order, but they
 * are handled in the order of the requests: many features need the list of timed activities, for example.
 */
async function fetchChunk(cmdCode: number[], waiting: Map<number, InitRequest['fn']>) {
  const { data } = await SocketClient.it.send(CmdCode.PlayerAllData, { cmdCode });
  const replies = new Map(data.map((reply) => [reply.cmdCode, reply.data]));
  for (const code of cmdCode) {
    const reply = replies.get(code);
    const take = reply && waiting.get(code);
    if (!take) continue;
    waiting.delete(code);
    try {
      take(decodeReply(String(code) as keyof CommandTypes, reply));
    } catch (error) {
      LoginLog.error(`can't handle the reply to the startup request ${code}`, error);
    }
  }
}
