/** Two socket ends joined in one process: what one sends, the other receives, each frame in a task of its own as over a network. */
import type { SocketLink } from '../Socket';

const CONNECTING = 0;
const OPEN = 1;
const CLOSED = 3;

class SocketEnd implements SocketLink {
  binaryType = 'arraybuffer';
  onopen: SocketLink['onopen'] = null;
  onmessage: SocketLink['onmessage'] = null;
  onerror: SocketLink['onerror'] = null;
  onclose: SocketLink['onclose'] = null;
  readyState = CONNECTING;
  other!: SocketEnd;

  open() {
    if (this.readyState !== CONNECTING) return;
    this.readyState = OPEN;
    this.onopen?.({});
  }

  send(data: Uint8Array) {
    if (this.readyState !== OPEN) return;
    const copy = data.slice().buffer;
    setImmediate(() => this.other.receive(copy));
  }

  close() {
    if (this.readyState === CLOSED) return;
    this.readyState = CLOSED;
    setImmediate(() => {
      this.onclose?.({});
      this.other.close();
    });
  }

  private receive(data: ArrayBufferLike) {
    if (this.readyState === OPEN) this.onmessage?.({ data });
  }
}

/** A client's end, which opens a moment later, and a server's, which is open. */
export function socketPair(): [client: SocketLink, server: SocketLink] {
  const client = new SocketEnd();
  const server = new SocketEnd();
  client.other = server;
  server.other = client;
  server.open();
  setImmediate(() => client.open());
  return [client, server];
}
