/** List entry for a daily task of the battle pass. Two entries fit side by side. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { EasyPassProxy } from '../../../../model/easyPass/EasyPassProxy';
import { CmdTaskType } from '../../../../runtime/net/protocol/enums';
import { EasyPassTaskItem } from './EasyPassTaskItem';

export class EasyPassDailyTaskItem extends EasyPassTaskItem {
  override $varName = 'EasyPassDailyTaskItem';
  protected override readonly type = CmdTaskType.dynamicEasyPassDaily;

  constructor() {
    super();
    this.width = 334;
  }

  protected override rowOf(refId: number) {
    return EasyPassProxy.re.getDailyTaskRefById(refId);
  }

  protected override write(progress: number) {
    return MathUtil.brief(progress);
  }
}
