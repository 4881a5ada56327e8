/** List entry for a weekly task of the battle pass. */
import { EasyPassProxy } from '../../../../model/easyPass/EasyPassProxy';
import { CmdTaskType } from '../../../../runtime/net/protocol/enums';
import { EasyPassTaskItem } from './EasyPassTaskItem';

/**
 * Supplies what the base class leaves open: the task type sent with a claim, the lookup among
 * weekly tasks, and progress written as a plain number, such as 3/5.
 */
export class EasyPassWeeklyTaskItem extends EasyPassTaskItem {
  override $varName = 'EasyPassWeeklyTaskItem';
  protected override readonly type = CmdTaskType.dynamicEasyPassWeekly;

  protected override rowOf(refId: number) {
    return EasyPassProxy.re.getWeeklyTaskRefById(refId);
  }

  protected override write(progress: number) {
    return String(progress);
  }
}
