/**
 * Sample data with which `npm run shot` draws the screens of the payment puzzle, where players complete pictures by
 * making a payment each day.
 */
import { PayPuzzleProxy } from '../../src/model/payPuzzle/PayPuzzleProxy';
import { TaskState } from '../../src/runtime/net/protocol/enums';
import { tapTab } from './support/tapTab';

async function played() {
  const { re } = PayPuzzleProxy;
  const { Finished, Achieved, Accepted } = TaskState;
  const states = [Finished, Finished, Achieved, Accepted];
  const [state] = re.activityMap.values();
  state.takeTasks(
    states.map((state, index) => {
      const progress = state === Accepted ? 20n : 60n;
      return { tabId: 1, taskId: index + 1, state, progress, rechargeCount: 6 } as never;
    }),
  );
  for (const piece of [1, 2]) if (!re.getPieces(1).includes(piece)) await re.uncover(1, piece);
}

export const PayPuzzleMain = played;
export const PayPuzzleMain$companion = () => void tapTab('PayPuzzleMain', 2);
