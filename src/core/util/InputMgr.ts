/**
 * Looks for forbidden words in texts that players type. If the client runs as a mini-game inside a host app, the
 * operator's web server checks the text first. Then the platform checks it, or the client itself if the platform can't.
 */
import { timer } from '../../engine';
import { host } from '../../framework/host';
import { bbLog } from '../../runtime/log/loggers';
import { ProductCode } from '../defs/ProductCode';
import { CommonUtils } from './CommonUtils';
import { gameContext } from './gameContext';
import { type TextCheck, WordFilter } from './WordFilter';

/** Maximum number of milliseconds to wait for the platform's check of a text. */
const PATIENCE = 5000;
const EMOJI = /[\u{1F300}-\u{1F64F}\u{1F680}-\u{1F6FF}]/u;

export class InputMgr {
  private static filter: { list: unknown; words: WordFilter } | undefined;

  static isHaveEmoji(text: string) {
    return EMOJI.test(text);
  }

  /** Checks a text for forbidden words. The promise never rejects. */
  static async msgSecCheck(text: string): Promise<TextCheck> {
    const words = text.trim();
    if (!(await InputMgr.passesHost(words, text))) return { result: false, msg: words };
    return (await InputMgr.askChannel(words)) ?? InputMgr.checkWords(words);
  }

  /**
   * Returns true if the operator's web server accepts the text or doesn't have to check it. The backend checks texts
   * only when the client runs as a mini-game inside a host app.
   */
  private static async passesHost(words: string, typed: string): Promise<boolean> {
    const url = gameContext.wordCheckUrl();
    if (!host.isMiniGame || !url) return true;
    const request = { productCode: ProductCode.productCode, openId: gameContext.account()?.wxOpenId ?? '', words };
    try {
      const answer = await gameContext.post(url, request);
      return answer?.code === 200 && (answer.content === 0 || answer.content === '0');
    } catch (reason) {
      bbLog.error(`InputMgr.msgSecCheck exception, msg=${typed} param=${JSON.stringify(request)} reason=${reason}`);
      return false;
    }
  }

  /** Returns the platform's result, or undefined if the client has to check the text itself. */
  private static async askChannel(text: string): Promise<TextCheck | undefined> {
    const channel = gameContext.channel();
    if (!channel?.checkUserInput) return undefined;
    try {
      const answer = await new Promise<string>((resolve) => {
        channel.checkUserInput?.(text, '', resolve);
        timer.once(PATIENCE, {}, resolve, ['{}']);
      });
      const { code, count, state } = typeof answer === 'string' ? JSON.parse(answer) : answer;
      return state === 1 ? { result: code === 0, msg: count } : undefined;
    } catch (reason) {
      bbLog.error(`InputMgr: the platform's text check failed, reason=${reason}`);
      return undefined;
    }
  }

  private static checkWords(text: string): TextCheck {
    const list = CommonUtils.ShieldWordRef;
    if (!list.length) return { result: true, msg: text };
    if (InputMgr.filter?.list !== list) {
      InputMgr.filter = { list, words: new WordFilter(list.map(({ v }) => v)) };
    }
    return InputMgr.filter.words.check(text);
  }
}
