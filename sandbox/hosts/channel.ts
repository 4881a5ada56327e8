/**
 * Code that all imitated platforms share: login, payment and advertisements. A platform is a website or app with its
 * own accounts.
 */
import { panel } from './panel';

/** Reply of the platform's server. The code 0 means success. */
export interface Reply {
  code: number;
  desc?: string;
  [field: string]: any;
}

const ACCOUNT_KEY = 'sandbox.channel.account';

/**
 * Sends a request to the platform's server, and calls `answer` with the reply, unless the request fails. Testers can
 * have `answer` called twice, to test repeated replies.
 */
export async function ask(call: string, fields: object, answer: (reply: Reply) => void) {
  const body = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]));
  const response = await fetch(`/api/host/${call}.do`, { method: 'POST', body }).catch(() => null);
  const reply: Reply | null = (await response?.json().catch(() => null)) ?? null;
  if (!reply) return;
  answer(reply);
  if (reply.isTwice) answer(reply);
}

/**
 * Returns the key of the platform account on this device. Creates a key if there is none, or if `isNew` is true.
 * Whoever has the key can log in to the account.
 */
export function accountKey(isNew = false): string {
  const known = localStorage.getItem(ACCOUNT_KEY);
  if (known && !isNew) return known;
  const key = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16)).join('');
  localStorage.setItem(ACCOUNT_KEY, key);
  return key;
}

/** Lets the player choose between the last account on this device and a new one, then logs in. */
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

/**
 * Shows the platform's payment window. `yuan` is the price that the player sees; `order` is sent to the platform's
 * server.
 */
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
/**
 * Result code for an advertisement that the player closed early. It is set here; the platform's server never sends it.
 */
const LEFT_EARLY = -2;

/** Shows an advertisement, and reports the result in the format of the phone apps in which the game runs. */
export function filmed(answer: (outcome: object) => void) {
  return showAd(({ code, desc }) =>
    answer({ isAdReady: Number(!code || code === LEFT_EARLY), success: Number(!code), msg: desc }),
  );
}

/** Shows an advertisement for some seconds. If the player closes it early, the reply is an error. */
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
