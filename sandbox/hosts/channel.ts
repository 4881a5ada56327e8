/** What all stand-ins for hosts share: the channel's server, and what players do there. */
import { panel } from './panel';

/** The code 0 is a success. */
export interface Reply {
  code: number;
  desc?: string;
  [field: string]: any;
}

const ACCOUNT_KEY = 'sandbox.channel.account';

/** Asks the channel's server and hands its answer on: once, or as it is told to. Told never to answer, it doesn't. */
export async function ask(call: string, fields: object, answer: (reply: Reply) => void) {
  const body = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]));
  const response = await fetch(`/api/host/${call}.do`, { method: 'POST', body }).catch(() => null);
  const reply: Reply | null = (await response?.json().catch(() => null)) ?? null;
  if (!reply) return;
  answer(reply);
  if (reply.isTwice) answer(reply);
}

/** The device's account at the channel: whoever has the key is the player. */
export function accountKey(isNew = false): string {
  const known = localStorage.getItem(ACCOUNT_KEY);
  if (known && !isNew) return known;
  const key = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16)).join('');
  localStorage.setItem(ACCOUNT_KEY, key);
  return key;
}

/** Lets the player choose how to come in, as channels do. */
export async function logIn(channel: string, answer: (reply: Reply) => void) {
  const isKnown = !!localStorage.getItem(ACCOUNT_KEY);
  const choice = await panel({
    name: 'login',
    title: '渠道账号登录',
    text: isKnown ? '欢迎回来！这台设备上次登录的账号还在。' : '第一次来？将为这台设备新建一个渠道账号。',
    buttons: isKnown ? ['进入游戏', '换个新账号'] : ['进入游戏'],
  });
  await ask('login', { channel, key: accountKey(choice === 1) }, answer);
}

/** `yuan` is what she reads; `order` tells the channel's server what is paid. */
export async function takePayment(goods: string, yuan: number, order: object, answer: (reply: Reply) => void) {
  const choice = await panel({
    name: 'pay',
    title: '渠道收银台',
    text: goods,
    figure: `¥${yuan.toFixed(2)}`,
    buttons: ['确认支付', '取消'],
  });
  if (choice === 0) await ask('pay', order, answer);
  else answer({ code: 1, desc: '已取消支付' });
}

const AD_SECONDS = 5;
/** Unlike any code of the channel's server. */
const LEFT_EARLY = -2;

/** How an advertisement went, as shells and mini-game hosts tell it. */
export function filmed(answer: (outcome: object) => void) {
  return showAd(({ code, desc }) =>
    answer({ isAdReady: Number(!code || code === LEFT_EARLY), success: Number(!code), msg: desc }),
  );
}

/** A short film for nothing in particular; who leaves early gets nothing. */
export function showAd(answer: (reply: Reply) => void) {
  return ask('ad', {}, async (reply) => {
    if (reply.code) return answer(reply);
    const choice = await panel({
      name: 'ad',
      title: '广告',
      text: '江南好茶，一盏清香。',
      buttons: ['关闭广告'],
      seconds: AD_SECONDS,
    });
    answer(choice === 0 ? { code: LEFT_EARLY, desc: '广告未看完' } : reply);
  });
}
