/** Functions that the network code needs from other parts of the client. Those parts set them at startup. */
import type { Wire } from './protocol/protocol';

export interface LoadingMask {
  /**
   * Shows or hides the mask. Each call with `true` is followed by one with `false`. Extra calls with `false` must do no
   * harm.
   */
  showLoading(shown: boolean): void;
  clearLoading(): void;
}

export const netContext: {
  /** Covers the screen while a request waits for its reply. */
  mask: LoadingMask;
  /**
   * Returns true if a tap has led to the running code, so that the player waits for the server's reply. Only then do
   * requests show the loading mask, because it blocks taps.
   */
  isAwaited(): boolean;
  /** Returns the name of a game server, or null or undefined if the server list doesn't contain it. */
  serverName(id: number): string | null | undefined;
  /** Encodes and decodes messages. */
  wire: Wire;
} = {
  mask: { showLoading() {}, clearLoading() {} },
  isAwaited: () => true,
  serverName: () => null,
  wire: null!,
};
