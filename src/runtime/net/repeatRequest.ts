/** Repeats an important request if the server refuses it or doesn't answer. */
import { timer } from '../../engine';
import { SocketClient } from './SocketClient';

const ATTEMPTS = 3;
/** Milliseconds between two attempts. */
const PAUSE = 5000;

/**
 * Sends a request up to three times, until the server accepts it. The reply to any of the attempts counts.
 * The promise never settles if all attempts fail. The timers belong to `owner`, who must clear them at logout.
 */
export function repeatRequest(owner: object, request: () => Promise<unknown> | undefined): Promise<void> {
  return new Promise((accept) => {
    let attempts = 0;
    const send = () => {
      const isFirst = !attempts;
      if (++attempts < ATTEMPTS) timer.once(PAUSE, owner, send);
      const end = () => {
        timer.clear(owner, send);
        accept();
      };
      // If the server refuses all attempts, the player sees the error message only once.
      const reply = isFirst ? request() : SocketClient.it.quietly(request);
      reply?.then(end, () => {});
    };
    send();
  });
}
