/** Repeats a step that the client can't start without, every few seconds, and tells the player meanwhile. */
import { Lang } from '../core/text/Lang';
import { sleep } from '../core/util/sleep';
import { StartNotice } from '../model/session/StartNotice';
import { SysLog } from '../runtime/log/loggers';

const PAUSE = 3000;

/** Resolves with the first result that is something. */
export async function insist<T>(what: string, step: () => Promise<T>): Promise<NonNullable<T>> {
  for (;;) {
    const result = await step().catch((error) => void SysLog.error(error));
    if (result) {
      StartNotice.it.hide();
      return result;
    }
    SysLog.error(`${what} can't be had; trying again`);
    StartNotice.it.show(Lang.p1);
    await sleep(PAUSE);
  }
}
