/** A WebSocket client with binary frames: one connection at a time, and only that one is heard. */
import { device } from './device/current';

/** What stands behind it: a browser's WebSocket, a mini-game host's socket, or one end of a pair in a test. */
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
  /** Bytes, or whatever else came in a frame that is not binary. */
  onMessage(data: unknown): void;
  onError(error: unknown): void;
  onClose(): void;
}

const OPEN = 1;

export class Socket {
  /** Opens a connection; tests put in their own. */
  static open = (address: string): SocketLink => device.openSocket(address);

  private link: SocketLink | null = null;

  constructor(private readonly events: SocketEvents) {}

  get connected() {
    return this.link?.readyState === OPEN;
  }

  /** Connects anew; nothing more is heard of the connection before. */
  connect(address: string) {
    this.drop();
    try {
      this.listen(Socket.open(address));
    } catch (error) {
      // A refused address ends like any connection that fails: later, not in the middle of this call.
      queueMicrotask(() => {
        this.events.onError(error);
        this.events.onClose();
      });
    }
  }

  /** Writes a frame; without an open connection it is lost. */
  send(data: Uint8Array) {
    if (this.connected) this.link?.send(data as Uint8Array<ArrayBuffer>);
  }

  /** Closes the connection; `onClose` still comes. */
  close() {
    this.link?.close();
  }

  /** Closes the connection and hears nothing more of it, not even its end. */
  drop() {
    const { link } = this;
    if (!link) return;
    this.link = null;
    link.onopen = link.onmessage = link.onclose = null;
    // Closing a connection that is not up yet is reported as an error, which must find a listener.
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
