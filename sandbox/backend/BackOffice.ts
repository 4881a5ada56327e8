/**
 * Imitates the web server of the game's operator: accounts, login check, server list, notices and payments. Tests can
 * make it answer late or wrongly.
 */
import { randomUUID } from 'node:crypto';
import { type Product, products } from '../game/offers';
import { table } from '../tables';
import { Accounts } from './Accounts';
import { goodsIdOf, type OrderOf, type Pay, priceList } from './cashier';
import { channelDocument, noticeList, serverList } from './samples';

/**
 * How the backend answers a request. `late` means slowly, but before the client gives up. With `twice`, the imitated
 * platform (such as an app store) passes the answer to the game twice.
 */
export const moods = ['well', 'late', 'twice', 'refuse', 'garbage', 'down'] as const;
export type Mood = (typeof moods)[number];

type Form = Record<string, string>;
type Answer = (form: Form, call: { path: string; host: string; now: number }) => unknown;

/** An account's level on one game server, which the client shows on the login screen. Status 2 means banned. */
export interface Role {
  serverId: number;
  level: number;
  status?: number;
  abnormalEndTime?: number;
  abnormalReason?: string;
}

export interface BackOfficeOptions {
  now?: () => number;
  /** Clock of the game server, which testers can set ahead. */
  cityNow?: () => number;
  /** Milliseconds that this server waits before it answers while a test makes it slow (see `setMood`). */
  lateness?: number;
  /** Returns the account's level on each game server where it has played. */
  rolesOf?: (openId: string) => Role[];
  /** Returns the public data of a player, or undefined if the game server doesn't know the player. */
  playerOf?: (playerId: number) => object | undefined;
  /** Tells the game server that an order was paid. */
  pay?: Pay;
  orderOf?: OrderOf;
}

const REFUSED = -100;
const TOKEN_OVER = 206;
const REFUSAL_TEXT = '服务器拒绝了请求';
/** Error reply that fits all requests: some read `code`, others `resultCode` or `succeed`. */
const refusal = { code: REFUSED, desc: REFUSAL_TEXT, resultCode: 0, resultMsg: REFUSAL_TEXT, succeed: false };

/** Platform (such as a website or an app store) whose login returns only an account ID, without a token. */
const TOKENLESS = 'h5';

/** Replaces blocked words in a text by asterisks. `code` is the number of different blocked words. */
function checkText(text: string) {
  const shielded = table('ShieldWordRef').filter(({ v }) => v && text.includes(v));
  return {
    code: shielded.length,
    text: shielded.reduce((rest, { v }) => rest.replaceAll(v, '*'.repeat(v.length)), text),
  };
}

export class BackOffice {
  /** Replace this to save the accounts in a file. */
  accounts = new Accounts();
  private readonly now: () => number;
  private readonly cityNow: () => number;
  private readonly lateness: number;
  private readonly rolesOf: (openId: string) => Role[];
  private readonly playerOf: NonNullable<BackOfficeOptions['playerOf']>;
  private readonly pay: Pay;
  private readonly orderOf: OrderOf;
  /**
   * How requests are answered, by a part of their path. If several parts match a path, the one that was set last
   * applies.
   */
  private readonly moods = new Map<string, Mood>();
  /** Orders that were opened on the overseas payment page, by the token in the page's address. */
  private readonly atStation = new Map<string, { order: string; goods: Product }>();

  constructor({
    now = Date.now,
    cityNow = now,
    lateness = 4000,
    rolesOf = () => [],
    playerOf = () => undefined,
    pay = () => false,
    orderOf = () => undefined,
  }: BackOfficeOptions = {}) {
    this.now = now;
    this.cityNow = cityNow;
    this.lateness = lateness;
    this.rolesOf = rolesOf;
    this.playerOf = playerOf;
    this.pay = pay;
    this.orderOf = orderOf;
  }

  /** Sets how requests are answered if their path contains `path`. An empty path means all requests. */
  setMood(path: string, mood: Mood) {
    this.moods.delete(path);
    if (mood === 'well' && !path) this.moods.clear();
    else this.moods.set(path, mood);
  }

  /**
   * Returns true if the game server may let the account in: its login is still valid, and `sign` is the signature that
   * `check` returned for it.
   */
  isChecked(openId: string, sign: string, checkTime: number) {
    return this.accounts.isLoggedIn(openId, this.now()) && sign === this.accounts.sign('login', openId, checkTime);
  }

  /** Returns the text of the reply, null if the connection must be cut, or undefined if the path is unknown. */
  async reply(path: string, form: Form, host = 'localhost'): Promise<string | null | undefined> {
    const answer = this.answers.find(([pattern]) => pattern.test(path))?.[1];
    if (!answer) return undefined;
    const mood = [...this.moods].findLast(([part]) => path.includes(part))?.[1];
    if (mood === 'down') return null;
    if (mood === 'garbage') return '<html><body>502 Bad Gateway';
    if (mood === 'refuse') return JSON.stringify(refusal);
    if (mood === 'late') await new Promise((over) => setTimeout(over, this.lateness));
    const call = { path, host, now: this.now() };
    const reply = answer(form, call);
    if (mood === 'twice') return JSON.stringify({ ...(answer(form, call) as object), isTwice: true });
    return reply === undefined ? '' : JSON.stringify(reply);
  }

  private readonly answers: readonly (readonly [RegExp, Answer])[] = [
    [/^\/infocenter\/.*\/[\w.-]+\.json$/, (_, { path }) => channelDocument(path.slice(path.lastIndexOf('/') + 1, -5))],
    [/^\/account\/register\.do$/, (form) => this.register(form)],
    [/^\/account\/login\.do$/, (form, { now }) => this.login(form, now)],
    [/^\/account\/check\.do$/, (form, { now }) => this.check(form, now)],
    [/^\/server\/\w+\/list\.do$/, (_, { host, now }) => this.servers(host, now)],
    [
      /^\/player\/list\.do$/,
      ({ openId = '' }) => ({ succeed: true, code: 200, content: { players: this.rolesOf(openId) } }),
    ],
    [
      /^\/player\/list_player\.do$/,
      ({ playerIds = '' }) => ({
        code: 200,
        content: playerIds.split(',').flatMap((id) => this.playerOf(Number(id)) ?? []),
      }),
    ],
    // If a request has no type, the client wants the notices that scroll across the screen.
    [
      /^\/notice\/list\.do$/,
      ({ type = '3' }, { now }) => ({ noticeList: noticeList(Number(type), now, this.cityNow()) }),
    ],
    [/^\/client\/get\.do$/, ({ deviceId }) => ({ code: 200, content: this.accounts.preferenceOf(deviceId) })],
    [/^\/client\/add\.do$/, ({ deviceId, configValue }) => this.prefer(deviceId, configValue)],
    [
      /^\/word\/check\.do$/,
      ({ words = '' }) => ({ code: 200, content: table('ShieldWordRef').some(({ v }) => words.includes(v)) ? 1 : 0 }),
    ],
    [/^\/recharge\/products\.do$/, priceList],
    [/^\/pay\/cashier\.do$/, ({ order = '', amount = '' }) => this.takeMoney(order, Number(amount))],
    [/^\/client\/teshan\/sign\.do$/, ({ cpOrderId = '', amount = '' }) => this.signOrder(cpOrderId, amount)],
    [/^\/pay\/token\.do$/, ({ order = '{}' }) => this.openStation(JSON.parse(order))],
    [/^\/pay\/station\.do$/, ({ access_token = '' }) => this.payAtStation(access_token)],
    // Requests from the code in `sandbox/hosts/`, which imitates platforms such as app stores.
    [/^\/host\/(init|ad)\.do$/, () => ({ code: 0 })],
    [/^\/host\/login\.do$/, (form, { now }) => this.enterByChannel(form, now)],
    [/^\/host\/pay\.do$/, (form) => this.payByChannel(form)],
    [/^\/host\/check\.do$/, ({ text = '' }) => checkText(text)],
    [/^\/abTest\/loadABTestConfig\.do$/, () => ({ code: 200, content: [] })],
    [/^\/data4game\/abTest\/\w+$/, () => ({ code: 200, content: {} })],
    // Log messages are accepted, but not kept.
    [/^\/(flume|fj)$/, () => undefined],
  ];

  private takeMoney(order: string, amount: number) {
    return this.pay(order, amount) ? { code: 200 } : { code: REFUSED, desc: REFUSAL_TEXT };
  }

  /** Opens an order on the overseas payment page, and returns the token for the page's address. */
  private openStation({ settings, purchase }: any) {
    const sku = purchase?.items?.[0]?.sku;
    const goods = products().find(({ id }) => goodsIdOf(id) === sku);
    if (!goods || !settings?.external_id) return refusal;
    const token = randomUUID();
    this.atStation.set(token, { order: String(settings.external_id), goods });
    return { token };
  }

  /** Returns the product that the player buys on the overseas payment page with this token. */
  goodsOf(token: string) {
    return this.atStation.get(token)?.goods;
  }

  private payAtStation(token: string) {
    const sale = this.atStation.get(token);
    return sale ? this.takeMoney(sale.order, sale.goods.price) : refusal;
  }

  private signOrder(order: string, amount: string) {
    return { content: this.accounts.sign('pay', order, amount) };
  }

  /**
   * Logs a player in through a platform such as an app store. The device sends a stored key in place of a password.
   * Most platforms return a token, which the login check asks for.
   */
  private enterByChannel({ channel = '', key = '' }: Form, now: number) {
    if (!channel || !key) return refusal;
    const openId = `${channel}_${this.accounts.sign('channel', channel, key).slice(0, 12)}`;
    const token = this.accounts.sign('token', openId, now);
    this.accounts.enter(openId, now, channel === TOKENLESS ? '' : token);
    return channel === TOKENLESS ? { code: 0, openId } : { code: 0, openId, token };
  }

  /**
   * Takes a payment through a platform. If the platform doesn't know the game's order number, `orderOf` finds the
   * order.
   */
  private payByChannel({ order, uid = '', goodsId = '', payment = '', callbackUrl = '', amount }: Form) {
    const isTold = callbackUrl.includes('/pay_check/confirm/qo_ej/quick?productKey=');
    const id = order || (isTold && this.orderOf({ payment, openId: uid, goodsId }));
    return id && this.pay(id, Number(amount)) ? { code: 0 } : refusal;
  }

  private register({ userName = '', password = '' }: Form) {
    if (!userName || !password) return { code: REFUSED, desc: '账号和密码不能为空' };
    return this.accounts.register(userName, password) ? { code: 200 } : { code: REFUSED, desc: '账号已存在' };
  }

  /** Logs in with a password, or with a signed link (`al` is 1) from a web page that has already checked the player. */
  private login({ al, userName = '', userType = '1', password = '', sign = '' }: Form, now: number) {
    const isDirect = al === '1';
    const isRight = isDirect
      ? sign === this.accounts.sign('direct', userName, userType)
      : this.accounts.isPassword(userName, password);
    if (!isRight) return { code: REFUSED, desc: isDirect ? '登录链接已失效' : '账号或密码错误' };
    this.accounts.enter(userName, now);
    return { code: 200, openId: userName, userType: Number(userType) };
  }

  private check({ openId = '', token = '' }: Form, now: number) {
    if (!this.accounts.isLoggedIn(openId, now) || !this.accounts.isToken(openId, token)) {
      return { resultCode: 0, other: TOKEN_OVER, resultMsg: '登录已过期，请重新登录' };
    }
    return { resultCode: 1, openId, serverSign: this.accounts.sign('login', openId, now), loginCheckTime: now };
  }

  private servers(host: string, now: number) {
    const { hostname, port } = new URL(`http://${host}`);
    return { serverList: serverList(hostname, Number(port || 80), now) };
  }

  private prefer(deviceId: string, value: string) {
    this.accounts.prefer(deviceId, value);
    return { code: 200 };
  }
}
