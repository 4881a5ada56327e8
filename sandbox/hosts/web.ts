/** Imitates the SDK of the platforms for web games: a class whose functions answer with a code, a message and data. */
import { ask, logIn, type Reply, showAd, takePayment } from './channel';

type Answer = (code: number, message?: string, data?: object) => void;

const telling =
  (answer: Answer) =>
  ({ code, desc, ...data }: Reply) =>
    answer(code, desc, data);

/** Factor between the SDK's amounts, where 1 yuan is 10,000, and the game's amounts, where 1 yuan is 100. */
const FACTOR = 100;

class FunUnionSDK {
  constructor(private readonly fields: { verId: number }) {}

  init(answer: Answer) {
    void ask('init', { version: this.fields.verId }, telling(answer));
  }

  login(answer: Answer) {
    void logIn('h5', telling(answer));
  }

  logout(answer: Answer) {
    answer(0);
    location.reload();
  }

  pay({ cpOrder, amount, productName }: Record<string, any>, answer: Answer) {
    const listed = amount / FACTOR;
    void takePayment(productName, listed / 100, { order: cpOrder, amount: listed }, telling(answer));
  }

  reportRoleInfo(report: object, answer: Answer) {
    console.debug('player data for the platform:', report);
    answer(0);
  }

  showAd(answer: Answer) {
    void showAd(telling(answer));
  }

  checkUserInput({ content }: { content: string }, answer: Answer) {
    void ask('check', { text: content }, telling(answer));
  }
}

Object.assign(globalThis, { FunUnionSDK });
