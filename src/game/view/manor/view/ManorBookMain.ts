/**
 * Furniture handbook of the manor. Its tabs show furniture suits (matching sets), single pieces, and bonuses for
 * collecting furniture.
 */
import { eAttributeType } from '../../../../core/defs/eAttributeType';
import { eFnId } from '../../../../core/defs/eFnId';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import type { Label } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { ManorBookMainUI } from '../../../../gen/ui/ui/manor/ManorBookMainUI';
import { BaseTabMediator } from '../../../../mg/view/common/BaseTabMediator';
import { controlOf } from '../../../../mg/view/common/controlOf';
import type { TabArgs } from '../../../../mg/view/common/TabArgs';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { SubCollect } from './sub/SubCollect';
import { SubItem } from './sub/SubItem';
import { SubSuit } from './sub/SubSuit';

/**
 * Combines three sub-views under one tab bar and keeps the collected attribute bonus on display
 * around them. The bonus is read afresh from `ManorProxy` on opening and through `reactions`, so
 * no total is stored here. Tabs and red points are tied together only by their position.
 */
declare global {
  interface ScreenArgs {
    ManorBookMain: TabArgs | undefined;
  }
}

const { minAtk, minHp } = eAttributeType;
/**
 * The order has to match `getSubNameList`, since the index picks the tab item: 'new' at index 1
 * marks the tab of `SubItem`.
 */
const badges = ['suit', 'new', 'collect'];

export class ManorBookMain extends BaseTabMediator<ManorBookMainUI> {
  static override readonly NAME = 'ManorBookMain';
  static override readonly fnId = eFnId.manor;
  override readonly layout = ManorBookMainUI;
  protected override _isEventSwitch = true;

  override getSubNameList() {
    return [SubSuit, SubItem, SubCollect];
  }

  override onInitUI() {
    this.showBonus();
  }

  protected override readonly reactions = onAny([CmdCode.HomeCollectLevelUp, CmdCode.HomeSuitActive], () =>
    this.showBonus(),
  );

  override setTabRedPoint(on: boolean) {
    for (const [index, badge] of badges.entries()) {
      const path = RPPathMgr.p3(RPPathMgr.prePath(eFnId.manor), 'book', badge);
      const item = this.view.tab.items[index];
      // Binding and unbinding use the same path and tab item, so switching off undoes exactly what
      // switching on did.
      if (on) RPMgr.setNode(item, path);
      else RPMgr.removeNode(path, true, item);
    }
  }

  override onTabChanged() {
    this.sendNotification(NotifyName.ManorNew);
  }

  /**
   * Each attribute has a flat part and a share in ten-thousandths. Dividing by 100 turns the share
   * into a percentage: 250 is shown as +2.5%.
   */
  private showBonus() {
    const total = ManorProxy.re.getAttributionVO();
    const [force, stamina] = [total.getAttrVOByType(minAtk), total.getAttrVOByType(minHp)];
    const rows = [
      [Lang.p405, `+${force.attrNum}`],
      [Lang.p406, `+${stamina.attrNum}`],
      [Lang.p148, `+${force.tenThousand / 100}%`],
      [Lang.p147, `+${stamina.tenThousand / 100}%`],
    ];
    // The row index completes the label names, so the layout needs `txtAttr0` to `txtAttr3` and
    // the matching `txtValue` labels. Reordering the rows moves them on the screen.
    for (const [index, [name, value]] of rows.entries()) {
      controlOf<Label>(this.view, `txtAttr${index}`).text = `${name}:`;
      controlOf<Label>(this.view, `txtValue${index}`).text = value;
    }
  }
}
