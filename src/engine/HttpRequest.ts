/** Sends HTTP requests, one at a time: a new request aborts the previous one. */
import { loader } from './assets/Loader';
import { device } from './device/current';
import type { HttpAnswer } from './device/Device';

export interface HttpOptions {
  method?: 'get' | 'post';
  responseType?: 'text' | 'arraybuffer';
  headers?: Record<string, string>;
  /** Milliseconds after which the request fails; 0 for no limit. */
  timeout?: number;
}

type Body = string | ArrayBuffer | Uint8Array<ArrayBuffer> | object;

export class HttpRequest {
  /** Sends the request. Tests replace this function. */
  static fetch = (url: string, init: RequestInit): Promise<HttpAnswer> => device.request(url, init);

  onComplete: ((data: any) => unknown) | null = null;
  /** Also called if the request times out. */
  onError: ((error: unknown) => unknown) | null = null;
  private running: AbortController | null = null;

  send(url: string, body?: Body, options: HttpOptions = {}) {
    this.abort();
    if (loader.printUrl) console.log(`下载文件：${url}`);
    const running = new AbortController();
    this.running = running;
    const timeUp = options.timeout ? setTimeout(() => running.abort(), options.timeout) : undefined;
    const end = (report: () => unknown) => {
      clearTimeout(timeUp);
      if (this.running !== running) return;
      this.running = null;
      report();
    };
    receive(url, body, options, running.signal).then(
      (data) => end(() => this.onComplete?.(data)),
      (error) => end(() => this.onError?.(error)),
    );
  }

  /** Aborts the current request. Neither `onComplete` nor `onError` is called for it. */
  abort() {
    const { running } = this;
    this.running = null;
    running?.abort();
  }
}

async function receive(url: string, body: Body | undefined, options: HttpOptions, signal: AbortSignal) {
  const isForm = body === undefined || typeof body === 'string';
  const isRaw = isForm || body instanceof ArrayBuffer || body instanceof Uint8Array;
  const { method = 'get', responseType = 'text' } = options;
  const headers = options.headers ?? {
    'Content-Type': isForm ? 'application/x-www-form-urlencoded' : 'application/json',
  };
  const response = await HttpRequest.fetch(url, {
    method: method.toUpperCase(),
    headers,
    body: isRaw ? (body as BodyInit) : JSON.stringify(body),
    signal,
  });
  if (!response.ok) throw new Error(`${response.status} ${url}`);
  return responseType === 'text' ? response.text() : response.arrayBuffer();
}
