/** Stands in for the SDK objects that the builds for mini-game hosts bring. */
import { accountKey, ask, filmed, type Reply, takePayment } from './channel';
import { panel } from './panel';

type Answer = (answer: object) => void;

const telling =
  (answer: Answer) =>
  ({ code, ...more }: Reply) =>
    answer({ result: code === 0 ? 1 : -1, ...more });

/** The host has one user, who needs no form. */
const logIn = (channel: string) => (answer: Answer) =>
  void ask('login', { channel, key: accountKey() }, (reply) => telling(answer)({ ...reply, wxOpenId: reply.openId }));

const watchAD = (answer: Answer) => void filmed(answer);

/** Pages begin below the host's own button; they are 750 points wide. */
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

// ---- friends

const FRIEND_INVITE = 2;

/** Her friends get a picture with a line; who follows an invitation starts the game with it. Taken back, the game never hears of it. */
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

/** `?invitation=` is what a friend has sent: at least her `playerId`, and a `wxOpenId` that isn't the guest's own. */
const invitation = () => new URLSearchParams(location.search).get('invitation');

// ---- phones and messages

/** Of every message. */
const PHONE_CODE = '1234';
const user = { phone: '', hadOther: false, isSubscribed: false };

const sendCode = (phone: string) =>
  panel({
    name: 'message',
    title: `发往 ${phone} 的短信`,
    text: '您的验证码',
    figure: PHONE_CODE,
    buttons: ['知道了'],
  });

/** The phone that she has had before may be confirmed again. */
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
  submit: (type: string, role: object) => console.debug('the host hears of the role', type, role),
  watchAD,
  setClipboardData: (text: string) => navigator.clipboard.writeText(text),
  enterInvite: (text: string, answer: Answer) => void share(text, answer),
  acceptInvite: (_: object, answer: (invitation: string | null) => void) => answer(invitation()),
  sendCode(phone: string, _openId: string, answer: Answer) {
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
  submitPlayerData: (report: object) => console.debug('the host hears of the role', report),
  watchAD,
  checkUserInput: ({ content }: { content: string }, answer: (text: string) => void) =>
    void ask('check', { text: content }, ({ code, text }) =>
      answer(JSON.stringify({ code, count: code ? text : content, state: 1 })),
    ),
};

/** As the hosts' builds bring them, but for what they say at once (`noPage.ts`). */
export const sdks: Record<string, Record<string, (...values: any[]) => any>> = { WxSDK, KsSDK };

Object.assign(globalThis, sdks);
