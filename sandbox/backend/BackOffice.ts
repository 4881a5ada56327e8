/** The stand-in for the operator's back office: accounts, login check, servers, roles, notices. It can be told to misbehave. */
import { randomUUID } from 'node:crypto';
import { type Product, products } from '../game/offers';
import { table } from '../tables';
import { Accounts } from './Accounts';
import { goodsIdOf, type OrderOf, type Pay, priceList } from './cashier';
import { channelDocument, noticeList, serverList } from './samples';

/** How a call is answered. Late ones still come within the client's patience; those of the channels' hosts may come twice. */
export const moods = ['well', 'late', 'twice', 'refuse', 'garbage', 'down'] as const;
export type Mood = (typeof moods)[number];

type Form = Record<string, string>;
type Answer = (form: Form, call: { path: string; host: string; now: number }) => unknown;

/** A role as the client's login screen knows it; status 2 is a banned one. */
export interface Role {
  serverId: number;
  level: number;
  status?: number;
  abnormalEndTime?: number;
  abnormalReason?: string;
}

export interface BackOfficeOptions {
  /** Where accounts are kept between two runs. */
  file?: string;
  now?: () => number;
  /** The game server's clock, which may have been set ahead. */
  cityNow?: () => number;
  /** How long a late answer takes, in milliseconds. */
  lateness?: number;
  /** The roles of an account, where a game server knows them. */
  rolesOf?: (openId: string) => Role[];
  /** What may be told of a player, where a game server knows her. */
  playerOf?: (playerId: number) => object | undefined;
  /** Tells the game server that an order was paid. */
  pay?: Pay;
  orderOf?: OrderOf;
}

const REFUSED = -100;
const TOKEN_OVER = 206;
const REFUSAL_TEXT = '服务器拒绝了请求';
/** Every kind of answer has its own way to say no. */
const refusal = { code: REFUSED, desc: REFUSAL_TEXT, resultCode: 0, resultMsg: REFUSAL_TEXT, succeed: false };

/** The H5 channels tell the game who came in, and nothing more. */
const TOKENLESS = 'h5';

function checkText(text: string) {
  const shielded = table('ShieldWordRef').filter(({ v }) => v && text.includes(v));
  return {
    code: shielded.length,
    text: shielded.reduce((rest, { v }) => rest.replaceAll(v, '*'.repeat(v.length)), text),
  };
}

export class BackOffice {
  readonly accounts: Accounts;
  private readonly now: () => number;
  private readonly cityNow: () => number;
  private readonly lateness: number;
  private readonly rolesOf: (openId: string) => Role[];
  private readonly playerOf: NonNullable<BackOfficeOptions['playerOf']>;
  private readonly pay: Pay;
  private readonly orderOf: OrderOf;
  /** By a part of the path; the last one set wins. */
  private readonly moods = new Map<string, Mood>();
  /** Orders that wait at the overseas provider's page, by its token. */
  private readonly atStation = new Map<string, { order: string; goods: Product }>();

  constructor({
    file,
    now = Date.now,
    cityNow = now,
    lateness = 4000,
    rolesOf = () => [],
    playerOf = () => undefined,
    pay = () => false,
    orderOf = () => undefined,
  }: BackOfficeOptions = {}) {
    this.accounts = new Accounts(file);
    this.now = now;
    this.cityNow = cityNow;
    this.lateness = lateness;
    this.rolesOf = rolesOf;
    this.playerOf = playerOf;
    this.pay = pay;
    this.orderOf = orderOf;
  }

  /** From now on every call whose path holds this text is answered so; an empty text means all. */
  setMood(path: string, mood: Mood) {
    this.moods.delete(path);
    if (mood === 'well' && !path) this.moods.clear();
    else this.moods.set(path, mood);
  }

  /** Whether a game server may let this account in: by the signature that the check of its login handed out. */
  isChecked(openId: string, sign: string, checkTime: number) {
    return this.accounts.isLoggedIn(openId, this.now()) && sign === this.accounts.sign('login', openId, checkTime);
  }

  /** The reply's text; null when the line is to be cut, undefined for an unknown path. */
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
    // The running lines are asked for without a kind.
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
    // The servers of the channels whose hosts the sandbox plays, and the operator's ear for one of them.
    [/^\/host\/(init|ad)\.do$/, () => ({ code: 0 })],
    [/^\/host\/login\.do$/, (form, { now }) => this.enterByChannel(form, now)],
    [/^\/host\/pay\.do$/, (form) => this.payByChannel(form)],
    [/^\/host\/check\.do$/, ({ text = '' }) => checkText(text)],
    [/^\/abTest\/loadABTestConfig\.do$/, () => ({ code: 200, content: [] })],
    [/^\/data4game\/abTest\/\w+$/, () => ({ code: 200, content: {} })],
    // The log collectors take everything and keep nothing.
    [/^\/(flume|fj)$/, () => undefined],
  ];

  private takeMoney(order: string, amount: number) {
    return this.pay(order, amount) ? { code: 200 } : { code: REFUSED, desc: REFUSAL_TEXT };
  }

  /** The overseas provider lists the same goods, and takes the money for them on a page of its own. */
  private openStation({ settings, purchase }: any) {
    const sku = purchase?.items?.[0]?.sku;
    const goods = products().find(({ id }) => goodsIdOf(id) === sku);
    if (!goods || !settings?.external_id) return refusal;
    const token = randomUUID();
    this.atStation.set(token, { order: String(settings.external_id), goods });
    return { token };
  }

  /** What a token of the provider's was given out for. */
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

  /** The device's key is the password; channels hand out a token, which the check of the login asks for. */
  private enterByChannel({ channel = '', key = '' }: Form, now: number) {
    if (!channel || !key) return refusal;
    const openId = `${channel}_${this.accounts.sign('channel', channel, key).slice(0, 12)}`;
    const token = this.accounts.sign('token', openId, now);
    this.accounts.enter(openId, now, channel === TOKENLESS ? '' : token);
    return channel === TOKENLESS ? { code: 0, openId } : { code: 0, openId, token };
  }

  private payByChannel({ order, uid = '', goodsId = '', payment = '', callbackUrl = '', amount }: Form) {
    const isTold = callbackUrl.includes('/pay_check/confirm/qo_ej/quick?productKey=');
    const id = order || (isTold && this.orderOf({ payment, openId: uid, goodsId }));
    return id && this.pay(id, Number(amount)) ? { code: 0 } : refusal;
  }

  private register({ userName = '', password = '' }: Form) {
    if (!userName || !password) return { code: REFUSED, desc: '账号和密码不能为空' };
    return this.accounts.register(userName, password) ? { code: 200 } : { code: REFUSED, desc: '账号已存在' };
  }

  /** With a password, or with a signature from a page that knows the player already. */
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
