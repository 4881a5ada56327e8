/**
 * Tests each platform adapter with the sandbox's imitation of the platform, which can also answer late, twice or never.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import type { BackOffice, Mood } from '../../sandbox/backend/BackOffice';
import { HttpRequest } from '../engine/HttpRequest';
import { host } from '../framework/host';
import { AccountManager } from '../login/account/AccountManager';
import { verifyAccount } from '../login/loginCalls';
import { openBackOffice } from '../login/testing/backOffice';
import { GlobalData } from '../model/player/GlobalData';
import type { PlayerData } from '../model/player/PlayerData';
import { readAnswer } from '../model/session/readAnswer';
import { GameConfig } from '../runtime/boot/GameConfig';
import { LogMgr } from '../runtime/log/loggers';
import { Http } from '../runtime/net/Http';
import type { PaymentRequest } from './PaymentRequest';
import { SdkForKbH5 } from './SdkForKbH5';
import { SdkForKs } from './SdkForKs';
import { SdkForNative } from './SdkForNative';
import { SdkForWx } from './SdkForWx';
import type { SdkPlatform } from './SdkPlatform';
import { SdkQuickH5 } from './SdkQuickH5';

// Replaces the dialogs of the imitated platforms: the first button is always tapped, and advertisements are watched to
// the end.
vi.mock('../../sandbox/hosts/panel', () => ({
  panel: async ({ seconds }: { seconds?: number }) => (seconds ? undefined : 0),
}));

const order = { gameOrderId: 'order 5', productId: 'sandbox.1001', amount: 600, productName: '钻石' } as PaymentRequest;

let office: BackOffice;
let paid: unknown[];

beforeAll(async () => {
  const store = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => store.get(key) ?? null,
    setItem: (key: string, value: string) => store.set(key, value),
  });
  for (const name of ['FunUnionSDK', 'QuickSDK', 'WxSDK', 'KsSDK', 'wx', 'nativeRuntime'])
    vi.stubGlobal(name, undefined);
  await Promise.all(['web', 'quick', 'shell', 'miniGame'].map((name) => import(`../../sandbox/hosts/${name}.ts`)));
  host.nativeRuntime = (globalThis as any).nativeRuntime;
});
afterAll(() => {
  vi.unstubAllGlobals();
  host.nativeRuntime = null;
  GlobalData.dispose();
});

beforeEach(() => {
  LogMgr.disableAll();
  paid = [];
  ({ office } = openBackOffice({
    pay: (...payment) => !!paid.push(payment),
    orderOf: ({ openId, goodsId }) => (openId === 'ning' && goodsId === order.productId ? 'order 5' : undefined),
  }));
  vi.stubGlobal('fetch', HttpRequest.fetch);
  Http.init();
  GameConfig.checkUserLoginUrl = '/api/account/check.do';
  GlobalData.player = { playerId: 7, nickname: '宁', level: 3, vipLevel: 1 } as PlayerData;
  AccountManager.ins().setAccountInfo({ openId: 'ning' });
});

async function started(Adapter: new () => SdkPlatform) {
  const sdk = new Adapter();
  sdk.initBridge();
  const answers = await hear((callback) => sdk.init({}, callback));
  expect(answers.some((answer) => answer.result)).toBe(true);
  return sdk;
}

/** Returns all answers that an operation gives within about 60 milliseconds. Some platforms answer late or twice. */
async function hear(operation: (callback: (answer: unknown) => void) => void) {
  const answers: any[] = [];
  operation((answer) => answers.push(readAnswer(answer)));
  for (let turn = 0; turn < 12; turn++) await new Promise((done) => setTimeout(done, 5));
  return answers;
}

const refused = [-1];
const once = [undefined];

/**
 * Expected results for each way in which the platform can answer: `result` of the login, number of reported payments,
 * and `success` of the advertisement.
 */
const moods: [Mood, { enters: unknown[]; pays: number; watches: number[] }][] = [
  ['well', { enters: once, pays: 1, watches: [1] }],
  ['late', { enters: once, pays: 1, watches: [1] }],
  ['twice', { enters: once, pays: 2, watches: [1] }],
  ['refuse', { enters: refused, pays: 0, watches: [0] }],
  ['down', { enters: [], pays: 0, watches: [] }],
];

describe.each([
  // Silent platforms don't report a refused login. The login screen lets the player try again after a while.
  { Adapter: SdkForKbH5, isSilent: true, hasAds: true },
  { Adapter: SdkQuickH5, isSilent: true, hasAds: false },
  { Adapter: SdkForNative, isSilent: false, hasAds: true },
  { Adapter: SdkForWx, isSilent: false, hasAds: true },
  { Adapter: SdkForKs, isSilent: false, hasAds: true },
])('$Adapter.name', ({ Adapter, isSilent, hasAds }) => {
  it.each(moods)('handles a platform whose answers are set to "%s"', async (mood, { enters, pays, watches }) => {
    const sdk = await started(Adapter);
    office.setMood('host/', mood);
    const logins = await hear((callback) => sdk.login({}, callback));
    sdk.recharge(order);
    const ads = await hear((callback) => sdk.watchAD(callback));
    office.setMood('', 'well');
    const results = logins.map(({ result }) => (result === 1 ? undefined : result));
    expect(results).toEqual(isSilent && enters === refused ? [] : enters);
    expect(paid).toEqual(Array(pays).fill(['order 5', 600]));
    expect(ads.map(({ success }) => success)).toEqual(hasAds ? watches : [0]);
    if (enters !== once) return;
    AccountManager.ins().setAccountInfo(logins[0]);
    expect((await verifyAccount(AccountManager.ins().getAccountInfo()!))?.resultCode).toBe(1);
  });
});
