/** WebSocket client for binary messages. It has one connection at a time, and ignores events of earlier connections. */
import { device } from './device/current';

/** A connection: the browser's WebSocket, the socket of the host app that contains the game, or a fake one in tests. */
export interface SocketLink {
  binaryType: string;
  onopen: ((event: any) => unknown) | null;
  onmessage: ((event: any) => unknown) | null;
  onerror: ((event: any) => unknown) | null;
  onclose: ((event: any) => unknown) | null;
  readonly readyState: number;
  send(data: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

export interface SocketEvents {
  onOpen(): void;
  /** Binary messages arrive as `Uint8Array`, all others unchanged. */
  onMessage(data: unknown): void;
  onError(error: unknown): void;
  onClose(): void;
}

const OPEN = 1;

export class Socket {
  /** Opens a connection. Tests replace this function. */
  static open = (address: string): SocketLink => device.openSocket(address);

  private link: SocketLink | null = null;

  constructor(private readonly events: SocketEvents) {}

  get connected() {
    return this.link?.readyState === OPEN;
  }

  /** Opens a new connection. The previous one is closed, and sends no more events. */
  connect(address: string) {
    this.drop();
    try {
      this.listen(Socket.open(address));
    } catch (error) {
      // Report an invalid address like a failed connection: only after `connect` has returned.
      queueMicrotask(() => {
        this.events.onError(error);
        this.events.onClose();
      });
    }
  }

  /** Sends a message. Without an open connection, the message is lost. */
  send(data: Uint8Array) {
    if (this.connected) this.link?.send(data as Uint8Array<ArrayBuffer>);
  }

  /** Closes the connection. `onClose` is still called. */
  close() {
    this.link?.close();
  }

  /** Closes the connection. No more events are reported, not even `onClose`. */
  drop() {
    const { link } = this;
    if (!link) return;
    this.link = null;
    link.onopen = link.onmessage = link.onclose = null;
    // Closing a connection that isn't open yet causes an error event, which needs a listener.
    link.onerror = () => {};
    link.close();
  }

  private listen(link: SocketLink) {
    this.link = link;
    link.binaryType = 'arraybuffer';
    link.onopen = () => this.events.onOpen();
    link.onmessage = ({ data }) => this.events.onMessage(data instanceof ArrayBuffer ? new Uint8Array(data) : data);
    link.onerror = (event) => this.events.onError(event);
    link.onclose = () => this.events.onClose();
  }
}
