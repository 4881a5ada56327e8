/**
 * Requests and socket connections when the client runs as a mini-game. The host app allows only addresses that the
 * operator has registered with it.
 */
import type { SocketLink } from '../../Socket';
import type { HttpAnswer } from '../Device';
import { type HostSocket, type MiniGameHost, miniGameHost } from './MiniGameHost';

const host = () => miniGameHost() as MiniGameHost;

const bytesOf = (body: unknown): string | ArrayBuffer | undefined => {
  if (!ArrayBuffer.isView(body)) return body as string | ArrayBuffer | undefined;
  return (body.buffer as ArrayBuffer).slice(body.byteOffset, body.byteOffset + body.byteLength);
};

export function request(url: string, { method = 'GET', headers, body, signal }: RequestInit): Promise<HttpAnswer> {
  return new Promise((resolve, reject) => {
    const task = host().request({
      url,
      method,
      header: headers as Record<string, string>,
      data: bytesOf(body),
      dataType: 'text',
      responseType: 'arraybuffer',
      success: ({ statusCode: status, data }) =>
        resolve({
          status,
          ok: status >= 200 && status < 300,
          text: async () => new TextDecoder().decode(data),
          arrayBuffer: async () => data,
        }),
      fail: (result) => reject(new Error(`${result?.errMsg ?? 'no answer'} ${url}`)),
    });
    signal?.addEventListener('abort', () => {
      task.abort();
      reject(signal.reason);
    });
  });
}

const CONNECTING = 0;
const OPEN = 1;
const CLOSED = 3;

/** Makes the host app's socket look like a browser's `WebSocket`. */
class HostLink implements SocketLink {
  binaryType = 'arraybuffer';
  onopen: SocketLink['onopen'] = null;
  onmessage: SocketLink['onmessage'] = null;
  onerror: SocketLink['onerror'] = null;
  onclose: SocketLink['onclose'] = null;
  readyState = CONNECTING;
  private readonly socket: HostSocket;

  constructor(url: string) {
    // Old host apps report a forbidden address only to this `fail` function, not with an error event.
    this.socket = host().connectSocket({ url, fail: (error) => this.fail(error) });
    this.socket.onOpen((event) => {
      // If the client gave up while the socket was connecting, close the socket now. The host app can close only open
      // sockets.
      if (this.readyState === CLOSED) return this.socket.close({});
      this.readyState = OPEN;
      this.onopen?.(event);
    });
    this.socket.onMessage((event) => this.onmessage?.(event));
    this.socket.onError((event) => this.fail(event));
    this.socket.onClose((event) => this.end(event));
  }

  send(data: Uint8Array<ArrayBuffer>) {
    this.socket.send({ data: bytesOf(data) as ArrayBuffer, fail: (error) => this.fail(error) });
  }

  close() {
    this.socket.close({ fail: () => this.end({}) });
  }

  /** Closes the connection after an error. Browsers do that by themselves, but host apps may leave it open. */
  private fail(error: unknown) {
    if (this.readyState === CLOSED) return;
    this.onerror?.(error);
    this.close();
    this.end({});
  }

  private end(event: unknown) {
    if (this.readyState === CLOSED) return;
    this.readyState = CLOSED;
    this.onclose?.(event);
  }
}

export const openSocket = (address: string): SocketLink => new HostLink(address);
