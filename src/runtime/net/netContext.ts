/** What the network needs of others: they put their part in when they start. */
import type { Wire } from './protocol/protocol';

export interface LoadingMask {
  /** Every show is paired with a hide; hides too many must do no harm. */
  showLoading(shown: boolean): void;
  clearLoading(): void;
}

export const netContext: {
  /** Stands over the page while a server is asked. */
  mask: LoadingMask;
  /** Whether the player waits for what is asked now. The mask takes taps, so it must not stand for what a clock asks. */
  isAwaited(): boolean;
  /** A game server's name, nothing for one that the server list doesn't hold. */
  serverName(id: number): string | null | undefined;
  /** Writes and reads messages. */
  wire: Wire;
} = {
  mask: { showLoading() {}, clearLoading() {} },
  isAwaited: () => true,
  serverName: () => null,
  wire: null!,
};
