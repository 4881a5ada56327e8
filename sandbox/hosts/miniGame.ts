/** Stands in for the hosts of mini-games: the SDK objects that their builds bring, and the files that they keep on the device. */
import { accountKey, ask, type Reply, showAd, takePayment } from './channel';

type Answer = (answer: object) => void;

const telling =
  (answer: Answer) =>
  ({ code, ...more }: Reply) =>
    answer({ result: code === 0 ? 1 : -1, ...more });

/** The host has one user, who needs no form. */
const logIn = (channel: string) => (answer: Answer) =>
  void ask('login', { channel, key: accountKey() }, telling(answer));

const watchAD = (answer: Answer) =>
  void showAd(({ code, desc }) => {
    const isWatched = code === 0 ? 1 : 0;
    answer({ isAdReady: isWatched, success: isWatched, msg: desc });
  });

/** Pages begin below the host's own button; they are 750 points wide. */
const capsuleBottom = () => Math.round((42 * 750) / innerWidth);

function getSystemInfo() {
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

async function loadFont(name: string, url: string, answer: Answer) {
  try {
    document.fonts.add(await new FontFace(name, `url("${url}")`).load());
    answer({ code: 1, family: name });
  } catch {
    answer({ code: 0, family: '' });
  }
}

/** Phones that were bound, with the code of every message. */
const PHONE_CODE = '1234';
const phone = { isBound: false, isSubscribed: false };

const WxSDK = {
  getSystemInfo,
  loadFont,
  init: (...values: unknown[]) => void ask('init', {}, telling(values.at(-1) as Answer)),
  login: logIn('wx'),
  pay: ({ custom, amount, productName }: Record<string, any>, answer: Answer) =>
    void takePayment(productName, amount / 100, { order: custom, amount }, telling(answer)),
  submit: (type: string, role: object) => console.debug('the host hears of the role', type, role),
  watchAD,
  setClipboardData: (text: string) => navigator.clipboard.writeText(text),
  enterInvite: (_: string, answer: Answer) => answer({ inviteType: 1 }),
  acceptInvite() {},
  sendCode: (_phone: string, _openId: string, answer: Answer) => answer({ res: { code: 2000 } }),
  checkCode(_phone: string, code: string, _openId: string, answer: Answer) {
    phone.isBound ||= code === PHONE_CODE;
    answer({ res: { code: code === PHONE_CODE ? 2000 : 4000 } });
  },
  checkBind: (_openId: string, answer: Answer) => answer({ res: { data: { isBind: phone.isBound } } }),
  getSetting: (answer: Answer) => answer({ code: Number(phone.isSubscribed) }),
  sendSubscribe(answer: Answer) {
    phone.isSubscribed = true;
    answer({ code: 1 });
  },
  hideWxLoading: () => document.getElementById('loading')?.remove(),
};

const KsSDK = {
  getSystemInfo,
  loadFont,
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

// ---- the device's files, for as long as the page lives

interface Outcome {
  success?: (result?: object) => void;
  fail?: (result: object) => void;
}

const files = new Map<string, string>();
const found = (path: string, { success, fail }: Outcome, result?: object) =>
  files.has(path) ? success?.(result) : fail?.({ errMsg: `no such file ${path}` });

const fileManager = {
  access: ({ path, ...outcome }: { path: string } & Outcome) => found(path, outcome),
  accessSync() {},
  mkdirSync() {},
  readFile: ({ filePath, ...outcome }: { filePath: string } & Outcome) =>
    found(filePath, outcome, { data: files.get(filePath) }),
  unlink({ filePath, ...outcome }: { filePath: string } & Outcome) {
    found(filePath, outcome);
    files.delete(filePath);
  },
  rmdir({ dirPath, success }: { dirPath: string } & Outcome) {
    for (const path of files.keys()) if (path.startsWith(`${dirPath}/`)) files.delete(path);
    success?.();
  },
};

const wx = {
  env: { USER_DATA_PATH: 'device' },
  getFileSystemManager: () => fileManager,
  async downloadFile({ url, filePath, success, fail }: { url: string; filePath: string } & Outcome) {
    try {
      const response = await fetch(url);
      files.set(filePath, await response.text());
      success?.({ statusCode: response.status });
    } catch (error) {
      fail?.({ errMsg: String(error) });
    }
  },
  setKeepScreenOn() {},
  onMemoryWarning() {},
};

Object.assign(globalThis, { WxSDK, KsSDK, wx });
