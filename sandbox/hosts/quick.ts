/**
 * Imitates the SDK of a platform that gives access to several other platforms. Its payments don't contain the game's
 * order number, so the operator's web server has to find the order for each payment.
 */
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
    console.debug('player data for the platform:', report);
    done({ code: 0 });
  },

  onSwitchAccount(handler: () => void) {
    switched = handler;
  },

  onLogout() {},

  /**
   * Tells the game that the player has switched to another platform account. Testers can call this in the browser's
   * console.
   */
  switchAccount: () => switched(),
};

Object.assign(globalThis, { QuickSDK });
