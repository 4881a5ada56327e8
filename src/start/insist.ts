/** Repeats a startup step until it succeeds, and meanwhile shows the player a message about the connection. */
import { Lang } from '../core/text/Lang';
import { sleep } from '../core/util/sleep';
import { StartNotice } from '../model/session/StartNotice';
import { SysLog } from '../runtime/log/loggers';

/** Milliseconds between two attempts. */
const PAUSE = 3000;

/** Runs a step until it returns a result, and returns that result. `what` names the step in the log. */
export async function insist<T>(what: string, step: () => Promise<T>): Promise<NonNullable<T>> {
  for (;;) {
    const result = await step().catch((error) => void SysLog.error(error));
    if (result) {
      StartNotice.it.hide();
      return result;
    }
    SysLog.error(`can't load ${what}; trying again`);
    StartNotice.it.show(Lang.p1);
    await sleep(PAUSE);
  }
}
