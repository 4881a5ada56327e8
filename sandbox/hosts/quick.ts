/** Stands in for the aggregated channel's script. Its orders bear no number of the game's: its server tells the operator who paid for what. */
import { ask, logIn, takePayment } from './channel';

const FACTOR = 100;

let switched = () => {};

const QuickSDK = {
  init(_productCode: string, _productKey: string, _isDebug: boolean, done: () => void) {
    void ask('init', {}, ({ code }) => code === 0 && done());
  },

  login(done: (answer: object) => void) {
    void logIn('quick', ({ code, desc, ...data }) => done({ status: code === 0, message: desc, data }));
  },

  pay(text: string, done: (answer: object) => void) {
    const { uid, goodsId, subject, amount, callbackUrl } = JSON.parse(text);
    const payment = crypto.randomUUID();
    const order = { uid, goodsId, amount: amount / FACTOR, payment, callbackUrl };
    void takePayment(subject, amount / FACTOR / 100, order, done);
  },

  uploadGameRoleInfo(report: string, done: (answer: object) => void) {
    console.debug('the channel hears of the role', report);
    done({ code: 0 });
  },

  onSwitchAccount(handler: () => void) {
    switched = handler;
  },

  onLogout() {},

  /** For somebody at the console: the player switches accounts in the channel's own window. */
  switchAccount: () => switched(),
};

Object.assign(globalThis, { QuickSDK });
