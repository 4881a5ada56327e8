/** Dialog for the change log (变更消息): lists what has changed the player's income and power. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { ERPIconType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { ChangeDialogUI } from '../../../gen/ui/ui/change/ChangeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ChangeProxy, ChangeType } from '../../../model/change/ChangeProxy';
import { ChangeItem } from './item/ChangeItem';

/** Types of changes, in the order of the tabs. */
const types = [ChangeType.Income, ChangeType.Power];

export class ChangeDialog extends BaseMediator<ChangeDialogUI> {
  static override readonly NAME = 'ChangeDialog';
  static override readonly fnId = eFnId.change;
  override readonly layout = ChangeDialogUI;

  override onInitUI() {
    const { tab } = this.view;
    tab.labels = [Lang.w91, Lang.w92].join(',');
    for (const [index, type] of types.entries()) {
      RPMgr.setIcon(ChangeProxy.re.isNew(type), tab.items[index], ERPIconType.NewIcon);
    }
    tab.selectHandler = (index: number) => this.show(types[index]);
    tab.selectedIndex = types.indexOf(ChangeType.Power);
  }

  private show(type: ChangeType) {
    const { list } = this.view;
    const logs = [...ChangeProxy.re.getInfos(type)].sort((a, b) => Number(b.time - a.time));
    // Remembers which entries are new before `isRead` marks them as read, so that this list still shows them as new.
    const fresh = new Set(logs.filter((log) => ChangeProxy.re.isNewLog(type, log)));
    list.itemRender = ChangeItem;
    list.renderHandler = (cell: ChangeItem, index: number) => cell.setData(type, logs[index], fresh.has(logs[index]));
    list.array = logs;
    EmptyTip.checkTip(!logs.length, Lang.w153, list);
    ChangeProxy.re.isRead(type);
  }
}
