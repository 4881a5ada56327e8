/**
 * Connects a client and a server in the same process with two sockets. Messages arrive a moment later, as in a network.
 */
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

/** Returns the client's socket, which opens a moment later, and the server's socket, which is open already. */
export function socketPair(): [client: SocketLink, server: SocketLink] {
  const client = new SocketEnd();
  const server = new SocketEnd();
  client.other = server;
  server.other = client;
  server.open();
  setImmediate(() => client.open());
  return [client, server];
}
