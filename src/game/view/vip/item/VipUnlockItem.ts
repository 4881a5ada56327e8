/** Label below a locked button. It says which VIP level or monthly card (月卡) unlocks the button's feature. */
import type { FunctionOpenRef } from '../../../../core/config/FunctionOpenRefMgr';
import { VipLevelRefMgr } from '../../../../core/config/VipLevelRefMgr';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { EventCenter } from '../../../../framework/EventCenter';
import { VipUnlockItemUI } from '../../../../gen/ui/ui/vip/item/VipUnlockItemUI';

/** Monthly card (月卡) that unlocks a feature. */
interface Card {
  name: string;
}

const isFunction = (row: FunctionOpenRef | Card): row is FunctionOpenRef => 'openCondition' in row;

export class VipUnlockItem extends VipUnlockItemUI {
  override $varName = 'VipUnlockItem';
  /**
   * Custom text for the label. "{0}" is replaced by the required VIP level, or by the name of the required monthly
   * card.
   */
  strFormat = '';
  private row: FunctionOpenRef | Card | null = null;

  override get dataSource() {
    return this.row;
  }

  override set dataSource(row: FunctionOpenRef | Card | null) {
    this.row = row;
    this.lbText.text = row ? this.textOf(row) : '';
    this.visible = !!this.lbText.text;
  }

  private textOf(row: FunctionOpenRef | Card) {
    if (isFunction(row)) {
      const level = row.vipOpen || VipLevelRefMgr.it.getFuncUnlockVip(row.refId);
      return level > 0 ? StringUtil.format(this.strFormat || Lang.p1001, level) : '';
    }
    const text = StringUtil.format(this.strFormat || Lang.p1002, row.name);
    this.lbText.fontSize = text.length > 6 ? 14 : text.length > 5 ? 16 : 18;
    return text;
  }

  protected override onStaged(staged: boolean) {
    if (staged) EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, this.onOpened);
    else EventCenter.ED.off(NotifyName.FUC_OPEN_NEW, this, this.onOpened);
  }

  private onOpened(...opened: (number | readonly number[])[]) {
    if (this.row && isFunction(this.row) && opened.flat().includes(this.row.refId)) this.destroy();
  }
}
