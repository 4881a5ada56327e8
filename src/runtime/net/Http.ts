/**
 * Sends forms to the operator's web server, and reads its JSON replies. If there is no reply, the request is sent
 * again.
 */
import { Global } from '../../core/defs/Global';
import { ProductCode } from '../../core/defs/ProductCode';
import { clock, timer } from '../../engine';
import { HttpRequest } from '../../engine/HttpRequest';
import { ValueMap } from '../../framework/Dictionary';
import { LaunchConfig } from '../boot/LaunchConfig';
import { NetLog } from '../log/loggers';
import type { HttpRequestRecord } from './HttpRequestRecord';
import { netContext } from './netContext';

const CHECK_INTERVAL = 1000;

export class Http {
  static requestIndex = 0;
  static httpMap = new ValueMap<HttpRequestRecord>();
  /** Milliseconds without a reply after which a request is sent again. */
  static readonly timeout = 20_000;
  /** A request without a reply is sent again up to `retryCount + 1` times. Then it fails. */
  static readonly retryCount = 2;

  static init() {
    Http.reset();
    timer.loop(CHECK_INTERVAL, Http, Http.checkTimeOut);
  }

  /**
   * Sends a form. Returns the parsed JSON reply, or null if the reply is empty. If the request fails, rejects without a
   * reason.
   */
  static post<T = any>(url: string, args: object = {}, showLoading = false, addProductCode = true): Promise<T | null> {
    return new Promise((resolve, reject) => {
      const body = LaunchConfig.serialize(addProductCode ? { ...args, ...ProductCode } : args);
      const xhr = new HttpRequest();
      const index = ++Http.requestIndex;
      const record = { index, startTime: 0, retryCount: 0, xhr, url, body, resolve, reject, showLoading };
      Http.httpMap.set(index, record);
      xhr.onComplete = (text: string) => Http.onComplete(record, text);
      xhr.onError = () => {
        NetLog.log(`发送http请求fail:${url}`);
        Http.fail(record);
      };
      if (showLoading) netContext.mask.showLoading(true);
      NetLog.log(`发送http请求:${url}`);
      Http.write(record);
    });
  }

  /** Drops all running requests. Their promises never settle. */
  static reset() {
    for (const record of Http.httpMap.values()) Http.removeVO(record);
    Http.requestIndex = 0;
  }

  private static write(record: HttpRequestRecord) {
    record.startTime = clock.now();
    record.xhr.send(record.url, record.body, { method: 'post', timeout: Global.httpTimeOut });
  }

  private static onComplete(record: HttpRequestRecord, text: string) {
    let reply: unknown = null;
    try {
      if (text) reply = JSON.parse(text);
    } catch {
      NetLog.error(`发送http请求fail:${record.url}, the reply is not JSON`);
      return Http.fail(record);
    }
    NetLog.log(`发送http请求suc:${record.url}`);
    Http.removeVO(record);
    record.resolve(reply);
    if (record.showLoading) netContext.mask.showLoading(false);
  }

  private static fail(record: HttpRequestRecord) {
    Http.removeVO(record);
    record.reject();
    if (record.showLoading) netContext.mask.showLoading(false);
  }

  private static checkTimeOut() {
    for (const record of Http.httpMap.values()) {
      if (clock.now() - record.startTime < Http.timeout) continue;
      if (record.retryCount > Http.retryCount) {
        NetLog.log(`发送http请求retryFail:${record.url}`);
        Http.fail(record);
        continue;
      }
      record.retryCount++;
      NetLog.log(`发送http请求retry:${record.url}`);
      Http.write(record);
    }
  }

  private static removeVO({ index, xhr }: HttpRequestRecord) {
    Http.httpMap.remove(index);
    xhr.onComplete = xhr.onError = null;
    xhr.abort();
  }
}
