/** Repeats an important request if the server refuses it or doesn't answer. */
import { timer } from '../../engine';
import { SocketClient } from './SocketClient';

const ATTEMPTS = 3;
/** Milliseconds between a failed attempt and the next one. */
const PAUSE = 5000;

/**
 * Sends a request up to three times, until the server accepts it. Each attempt waits until the last one has failed,
 * because the server would handle a slow request twice.
 * The promise never settles if all attempts fail. The timers belong to `owner`, who must clear them at logout.
 */
export function repeatRequest(owner: object, request: () => Promise<unknown> | undefined): Promise<void> {
  return new Promise((accept) => {
    let attempts = 0;
    const send = async () => {
      const isFirst = !attempts++;
      try {
        // If the server refuses all attempts, the player sees the error message only once.
        await (isFirst ? request() : SocketClient.it.quietly(request));
        accept();
      } catch {
        if (attempts < ATTEMPTS) timer.once(PAUSE, owner, send);
      }
    };
    void send();
  });
}
