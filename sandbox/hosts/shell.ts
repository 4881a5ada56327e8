/**
 * Imitates the native shell, a phone app that contains the game. The game calls the shell's functions with a JSON text,
 * and gets a JSON text back.
 */
import { ask, filmed, logIn, type Reply, takePayment } from './channel';
import { panel } from './panel';

type Answer = (text: string) => void;
type Method = (fields: any, answer: Answer) => unknown;

/**
 * Without a `navigator`, the pattern is tested against the text "undefined", so the platform
 * counts as Android.
 */
const isIOS = /iphone|ipad|ipod/i.test(globalThis.navigator?.userAgent);
const className = isIOS ? 'GameJSBridge' : 'pwk.qo.GameJSBridge';
/**
 * On iOS, method names must end with a colon, as in `login:`, and `callWithAnswer` cuts it off
 * before the lookup.
 */
const suffix = isIOS ? ':' : '';

/** Function of the game that receives events, such as a logout. The game passes this function to `globalCallBack`. */
let tellGame: Answer = () => {};
const LOG_OUT = 4;

/**
 * Turns a reply's code into the game's `result`: 0 becomes 1, and any other code becomes -1. The
 * remaining fields are passed on, so `{ code: 0, a: 5 }` reaches the game as `{"result":1,"a":5}`.
 */
const telling =
  (answer: Answer) =>
  ({ code, ...more }: Reply) =>
    answer(JSON.stringify({ result: code === 0 ? 1 : -1, ...more }));

const say = (name: string, title: string, text: string) => panel({ name, title, text, buttons: ['知道了'] });

async function openUserCenter() {
  const choice = await panel({
    name: 'center',
    title: '用户中心',
    text: '渠道账号与安全',
    buttons: ['返回游戏', '退出登录'],
  });
  // Buttons count from 0, so 1 is the second one. Nothing is logged out here: the game only gets
  // the event, and no one hears it before `globalCallBack` has been called.
  if (choice === 1) tellGame(JSON.stringify({ apiType: LOG_OUT }));
}

/** Messages that the game can send with `sendMessageToPlatform`, by type. Other types are ignored. */
const messages: Record<string, Method> = {
  getDeviceInfoAgain: (_, answer) =>
    answer(JSON.stringify({ result: 'netOperator=sandbox&versionName=1.0.0&versionCode=1' })),
  checkIsExit: (_, answer) => answer('0'),
  // Here 1 means success and 0 a rejected clipboard write, the reverse of a `Reply`, where 0 is
  // success.
  copy: ({ text }, answer) =>
    navigator.clipboard.writeText(text).then(
      () => answer('{"code":1}'),
      () => answer('{"code":0}'),
    ),
  OPEN_KE_FU: () => say('service', '在线客服', '客服小茗：掌柜您好，请问有什么可以帮您？'),
  OPEN_USER_CENTER: openUserCenter,
  showUserCenter: openUserCenter,
  addQQGroup: () => say('group', '加入玩家群', '已为您打开群资料页。'),
};

const methods: Record<string, Method> = {
  init: (_, answer) => ask('init', {}, telling(answer)),
  login: (_, answer) => logIn('shell', telling(answer)),
  logout: (_, answer) => {
    // The answer has to come before the reload, which discards the page together with the game's
    // callback.
    answer('{}');
    location.reload();
  },
  switchUser: (_, answer) => answer('{}'),
  enterServer: (_, answer) => answer('{}'),
  sendGameStatics: (report) => console.debug('player data for the native shell:', report),
  // An `amount` of 600 gives a price of 6, while the order details keep the original 600.
  pay: ({ custom, amount, productName }, answer) =>
    takePayment(productName, amount / 100, { order: custom, amount }, telling(answer)),
  watchAD: (_, answer) => filmed((outcome) => answer(JSON.stringify(outcome))),
  sendMessageToPlatform: (message, answer) => messages[message.type]?.(message, answer),
  openBrowser: ({ url }) => open(url, '_blank', 'noopener'),
  openTeShanApp: ({ url }) => open(url, '_blank', 'noopener'),
  showPrivacyUseragreement: (_, answer) =>
    say('agreement', '用户协议', '请文明经营，诚信买卖。').then(() => answer('{}')),
  showPrivacyPrivacypolicy: (_, answer) =>
    say('privacy', '隐私政策', '我们只保存游戏所需的资料。').then(() => answer('{}')),
  hideLoadingView: (_, answer) => answer('{}'),
  // Stores the callback for later events instead of answering now. Another call replaces the
  // stored one.
  globalCallBack: (_, answer) => {
    tellGame = answer;
  },
};

const bridge = {
  callWithAnswer(answer: Answer, method: string, text: string) {
    if (!method.endsWith(suffix)) throw new Error(`the native shell has no method ${method}`);
    const name = method.slice(0, method.length - suffix.length);
    // An empty text stands for no fields. A name that isn't in `methods` is ignored, and its
    // caller gets no answer.
    void methods[name]?.(text ? JSON.parse(text) : {}, answer);
  },
  call(method: string, text: string) {
    bridge.callWithAnswer(() => {}, method, text);
  },
};

const nativeRuntime = {
  system: isIOS ? 'iOS' : 'Android',
  config: { setDebugLevel() {}, setMaxTextureMemory() {} },
  createBridge(name: string) {
    if (name !== className) throw new Error(`the native shell has no bridge ${name}`);
    return bridge;
  },
  setErrorAlert() {},
  /** The Escape key replaces the phone's back button. */
  setBackPressedCallback: (onBack: () => void) =>
    addEventListener('keydown', ({ key }) => key === 'Escape' && onBack()),
  setExternalLink: (url: string) => open(url, '_blank', 'noopener'),
  setExternalLinkEx: (url: string) => open(url, '_blank', 'noopener'),
  closeExternalLink() {},
};

Object.assign(globalThis, { nativeRuntime });
