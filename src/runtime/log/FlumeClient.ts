/** Posts log records to the operator's collector, in batches; whether they arrive is never anybody's concern. */
import { Global } from '../../core/defs/Global';
import { ProductCode } from '../../core/defs/ProductCode';
import { whenIdle } from '../../core/util/whenIdle';
import { timer } from '../../engine';
import { HttpRequest } from '../../engine/HttpRequest';
import { maskSecrets } from './maskSecrets';

const BATCH = 20;
/** Records that are too few for a batch leave after this long. */
const FLUSH_INTERVAL = 30_000;
const POST = {
  method: 'post',
  headers: { 'Content-Type': 'text/plain;charset=UTF-8' },
  timeout: 3000,
} as const;
/** A collector that hangs must not take the browser's connections from the game: what comes meanwhile goes together. */
const MOST_POSTS = 2;

export class FlumeClient {
  /** The collector's address; without one no record is kept. */
  static url = '';
  static backupUrl = '';
  /** Records as JSON. */
  private static logQueue: string[] = [];
  private static posts = 0;
  private static isWaiting = false;

  static setUrl(url = '', backupUrl = '') {
    FlumeClient.url = url;
    FlumeClient.backupUrl = backupUrl;
  }

  /** Queues a record; it leaves with the next batch, or now with all that wait. */
  static append(record: object, now = false) {
    if (!Global.isFlumeOpen || !FlumeClient.url) return;
    FlumeClient.logQueue.push(JSON.stringify(record, plainValue));
    if (now) FlumeClient.send();
    else if (Global.isLocal || Global.isFlumeSendNow || FlumeClient.logQueue.length >= BATCH)
      whenIdle(FlumeClient.send);
    else if (!timer.has(FlumeClient, FlumeClient.send)) timer.once(FLUSH_INTERVAL, FlumeClient, FlumeClient.send);
  }

  /** Posts all that is queued. */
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

  /** Tries the backup once; a batch that fails there too is lost. */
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
