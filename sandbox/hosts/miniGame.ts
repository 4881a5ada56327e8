/** Imitates the SDK objects that a host app gives to a mini-game, which is a game that runs inside another app. */
import { accountKey, ask, filmed, type Reply, takePayment } from './channel';
import { panel } from './panel';

type Answer = (answer: object) => void;

const telling =
  (answer: Answer) =>
  ({ code, ...more }: Reply) =>
    answer({ result: code === 0 ? 1 : -1, ...more });

/** Logs in without asking, because a host app has only one user. */
const logIn = (channel: string) => (answer: Answer) =>
  void ask('login', { channel, key: accountKey() }, (reply) => telling(answer)({ ...reply, wxOpenId: reply.openId }));

const watchAD = (answer: Answer) => void filmed(answer);

/**
 * Returns the bottom edge of the menu button that the host app draws over the game. The game's screens begin below this
 * button. The unit is layout pixels: the screen is 750 of them wide.
 */
const capsuleBottom = () => Math.round((42 * 750) / innerWidth);

export function getSystemInfo() {
  return {
    platform: new URLSearchParams(location.search).get('platform') ?? 'android',
    model: 'Sandbox',
    brand: 'Sandbox',
    system: 'Android 14',
    screenWidth: innerWidth,
    screenHeight: innerHeight,
    safeArea: { top: capsuleBottom() },
    memorySize: 8192,
    SDKVersion: '3.0.0',
    benchmarkLevel: 40,
    version: '8.0.0',
    wifiEnabled: true,
  };
}

// ---- sharing

const FRIEND_INVITE = 2;

/**
 * Shows the host app's sharing window. An invitation is copied as a link, with which a friend starts the game. If the
 * player cancels, the game gets no answer.
 */
async function share(text: string, answer: Answer) {
  const card = JSON.parse(text);
  const isInvitation = card.inviteType === FRIEND_INVITE;
  const choice = await panel({
    name: 'share',
    title: '发送给朋友',
    text: card.title ?? '',
    buttons: [isInvitation ? '发送，并复制邀请链接' : '发送', '取消'],
  });
  if (choice !== 0) return;
  const link = new URL(`?${new URLSearchParams({ invitation: text })}`, location.href);
  if (isInvitation) await navigator.clipboard?.writeText(link.href).catch(() => {});
  answer({ inviteType: card.inviteType });
}

/**
 * Returns the invitation through which the player opened the game: JSON from the page's address. The client only
 * accepts an invitation with the friend's `playerId`, and with a `wxOpenId` that isn't the player's own.
 */
const invitation = () => new URLSearchParams(location.search).get('invitation');

// ---- phone numbers and subscriptions

/** Confirmation code that every text message contains. */
const PHONE_CODE = '1234';
/** `hadOther` is true if the player had linked another phone number before. */
const user = { phone: '', hadOther: false, isSubscribed: false };

const sendCode = (phone: number) =>
  panel({
    name: 'message',
    title: `发往 ${phone} 的短信`,
    text: '您的验证码',
    figure: PHONE_CODE,
    buttons: ['知道了'],
  });

/** Checks the code from the text message, and links the phone number. The same number can be linked again. */
function checkCode(phone: string, code: string) {
  if (code !== PHONE_CODE) return 4000;
  user.hadOther = !!user.phone && user.phone !== phone;
  user.phone = phone;
  return 2000;
}

const WxSDK = {
  getSystemInfo,
  init: (...values: unknown[]) => void ask('init', {}, telling(values.at(-1) as Answer)),
  login: logIn('wx'),
  pay: ({ custom, amount, productName }: Record<string, any>, answer: Answer) =>
    void takePayment(productName, amount / 100, { order: custom, amount }, telling(answer)),
  submit: (type: string, role: object) => console.debug('player data for the host app:', type, role),
  watchAD,
  setClipboardData: (text: string) => navigator.clipboard.writeText(text),
  enterInvite: (text: string, answer: Answer) => void share(text, answer),
  acceptInvite: (_: object, answer: (invitation: string | null) => void) => answer(invitation()),
  sendCode(phone: number, _openId: string, answer: Answer) {
    void sendCode(phone);
    answer({ res: { code: 2000 } });
  },
  checkCode: (phone: string, code: string, _openId: string, answer: Answer) =>
    answer({ res: { code: checkCode(phone, code) } }),
  checkBind: (_openId: string, answer: Answer) => answer({ res: { data: { isBind: user.hadOther } } }),
  getSetting: (answer: Answer) => answer({ code: Number(user.isSubscribed) }),
  sendSubscribe(answer: Answer) {
    user.isSubscribed = true;
    answer({ code: 1 });
  },
  hideWxLoading: () => document.getElementById('loading')?.remove(),
};

const KsSDK = {
  getSystemInfo,
  init: WxSDK.init,
  login: logIn('ks'),
  pay: ({ cpOrder, amount, productName }: Record<string, any>, answer: Answer) =>
    void takePayment(productName, amount / 10_000, { order: cpOrder, amount: amount / 100 }, telling(answer)),
  submitPlayerData: (report: object) => console.debug('player data for the host app:', report),
  watchAD,
  checkUserInput: ({ content }: { content: string }, answer: (text: string) => void) =>
    void ask('check', { text: content }, ({ code, text }) =>
      answer(JSON.stringify({ code, count: code ? text : content, state: 1 })),
    ),
};

/**
 * SDK objects by name. Functions that must return a value immediately are in `noPage.ts`, because its worker can't wait
 * for this page.
 */
export const sdks: Record<string, Record<string, (...values: any[]) => any>> = { WxSDK, KsSDK };

Object.assign(globalThis, sdks);
