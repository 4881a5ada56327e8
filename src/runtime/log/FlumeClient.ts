/** Sends log records to the operator's log server in batches. Records that can't be sent are lost. */
import { Global } from '../../core/defs/Global';
import { ProductCode } from '../../core/defs/ProductCode';
import { whenIdle } from '../../core/util/whenIdle';
import { timer } from '../../engine';
import { HttpRequest } from '../../engine/HttpRequest';
import { maskSecrets } from './maskSecrets';

/** When this many records are waiting, they are sent. */
const BATCH = 20;
/** Milliseconds after which waiting records are sent, even if there are only a few. */
const FLUSH_INTERVAL = 30_000;
const POST = {
  method: 'post',
  headers: { 'Content-Type': 'text/plain;charset=UTF-8' },
  timeout: 3000,
} as const;
/** How many requests may run at once. More could block the game's own requests if the log server is slow. */
const MOST_POSTS = 2;

export class FlumeClient {
  /** Address of the log server. If it is empty, records are dropped. */
  static url = '';
  /** Address that is used if a request to `url` fails. */
  static backupUrl = '';
  /** Log records that wait to be sent, as JSON. */
  private static logQueue: string[] = [];
  private static posts = 0;
  private static isWaiting = false;

  static setUrl(url = '', backupUrl = '') {
    FlumeClient.url = url;
    FlumeClient.backupUrl = backupUrl;
  }

  /** Adds a record to the queue. If `now` is true, the whole queue is sent at once. */
  static append(record: object, now = false) {
    if (!Global.isFlumeOpen || !FlumeClient.url) return;
    FlumeClient.logQueue.push(JSON.stringify(record, plainValue));
    if (now) FlumeClient.send();
    else if (Global.isLocal || Global.isFlumeSendNow || FlumeClient.logQueue.length >= BATCH)
      whenIdle(FlumeClient.send);
    else if (!timer.has(FlumeClient, FlumeClient.send)) timer.once(FLUSH_INTERVAL, FlumeClient, FlumeClient.send);
  }

  /** Sends the whole queue. If too many requests are running, the queue waits until one of them ends. */
  static send() {
    timer.clear(FlumeClient, FlumeClient.send);
    if (!FlumeClient.logQueue.length) return;
    FlumeClient.isWaiting = FlumeClient.posts >= MOST_POSTS;
    if (FlumeClient.isWaiting) return;
    const headers = { product: ProductCode.productCode };
    const batch = JSON.stringify(FlumeClient.logQueue.map((body) => ({ headers, body })));
    FlumeClient.logQueue = [];
    FlumeClient.post(batch);
  }

  /** Sends records. If this fails, tries the backup address once. */
  private static post(batch: string) {
    const request = new HttpRequest();
    FlumeClient.posts++;
    request.onComplete = FlumeClient.posted;
    request.onError = () => {
      if (!FlumeClient.backupUrl) return FlumeClient.posted();
      request.onError = FlumeClient.posted;
      request.send(FlumeClient.backupUrl, batch, POST);
    };
    request.send(FlumeClient.url, batch, POST);
  }

  private static readonly posted = () => {
    FlumeClient.posts--;
    if (FlumeClient.isWaiting) FlumeClient.send();
  };
}

function plainValue(_: string, value: unknown) {
  if (typeof value === 'bigint') return String(value);
  return typeof value === 'string' ? maskSecrets(value) : value;
}
