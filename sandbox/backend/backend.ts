/** Answers HTTP requests under "/api/" in place of the web server of the game's operator. */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { Accounts } from './Accounts';
import { BackOffice, type Mood, moods, type Role } from './BackOffice';
import type { OrderOf, Pay } from './cashier';
import { chatPage } from './chatPage';
import { followPage } from './followPage';
import { stationPage } from './stationPage';

const BASE = '/api';
const ORDERS = '/sandbox/';
const LARGEST_BODY = 1_000_000;

/**
 * Commands for testers, by name: a request to "/api/sandbox/mood" runs `mood`. Each returns false if it refuses the
 * input.
 */
export const orders: Record<string, (order: any) => boolean> = {
  /** Makes requests fail or answer late: `{"path": "player/list", "mood": "late"}`. */
  mood({ path = '', mood }: { path?: string; mood: Mood }) {
    if (!moods.includes(mood)) return false;
    setMood(path, mood);
    return true;
  },
};

/** Finds players by account or by player ID. `sandbox/server.ts` connects both functions to the game server. */
export const roles: { of: (openId: string) => Role[]; byId: (playerId: number) => object | undefined } = {
  of: () => [],
  byId: () => undefined,
};

/** Clock of the game server. */
export const city = { now: Date.now };

/** Reports payments to the game server, and finds orders there. `sandbox/server.ts` sets both functions. */
export const cashier: { pay: Pay; orderOf: OrderOf } = { pay: () => false, orderOf: () => undefined };

const backOffice = new BackOffice({
  cityNow: () => city.now(),
  rolesOf: (openId) => roles.of(openId),
  playerOf: (playerId) => roles.byId(playerId),
  pay: (order, amount) => cashier.pay(order, amount),
  orderOf: (payment) => cashier.orderOf(payment),
});

const pages: Record<string, (query: URLSearchParams) => string> = {
  '/service/chat.html': () => chatPage,
  '/service/follow.html': () => followPage,
  '/pay/station.do': (query) => stationPage(backOffice.goodsOf(query.get('access_token') ?? '')),
};

/** Uses the accounts in this file, and saves them there. Without this call, accounts are lost when the server ends. */
export function openAccounts(file: string) {
  const accounts = new Accounts(file);
  backOffice.accounts = accounts;
  setInterval(() => accounts.keep(), 1000).unref();
}

/** Returns true if the login is valid. The game server calls this when a player enters. */
export function isChecked(openId: string, sign: string, checkTime: number) {
  return backOffice.isChecked(openId, sign, checkTime);
}

/** Sets how requests are answered if their path contains `path`: for example late, or not at all. See `moods`. */
export function setMood(path: string, mood: Mood) {
  backOffice.setMood(path, mood);
}

/** Answers a request. Returns false if its path isn't below "/api/". */
export async function backendHandler(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const { pathname, searchParams } = new URL(request.url ?? '', 'http://localhost');
  if (!pathname.startsWith(`${BASE}/`)) return false;
  const path = pathname.slice(BASE.length);
  const page = request.method === 'GET' && pages[path]?.(searchParams);
  if (page) {
    response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(page);
    return true;
  }
  const body = await bodyOf(request);
  if (path.startsWith(ORDERS)) {
    response.writeHead(isTaken(path.slice(ORDERS.length), body) ? 204 : 400).end();
    return true;
  }
  const form = Object.fromEntries(new URLSearchParams(body));
  const reply = await backOffice.reply(path, form, request.headers.host);
  if (reply === null) request.socket.destroy();
  else if (reply === undefined) response.writeHead(404).end();
  else response.writeHead(200, { 'Content-Type': 'application/json; charset=utf-8' }).end(reply);
  return true;
}

function isTaken(name: string, body: string) {
  try {
    return Object.hasOwn(orders, name) && orders[name](JSON.parse(body));
  } catch {
    return false;
  }
}

async function bodyOf(request: IncomingMessage) {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += part.length;
    if (size > LARGEST_BODY) throw new Error(`the request has more than ${LARGEST_BODY} bytes`);
    parts.push(part);
  }
  return Buffer.concat(parts).toString();
}
