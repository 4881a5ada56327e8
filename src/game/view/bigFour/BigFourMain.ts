/**
 * Tab page for the talent exchange (名人雅士), where players exchange special items for talents (staff members). Opens two
 * lists of talents, and shows how many special items the player has.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { BigFourMainUI } from '../../../gen/ui/ui/bigFour/BigFourMainUI';
import { BaseSubMediator } from '../../../mg/view/common/BaseSubMediator';
import { opens } from '../../../mg/view/common/opens';
import { ItemVO } from '../../../model/item/ItemVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Describes both buttons in `entries`, which the other methods loop over. Setup makes each button
 * open `BigFourView` with its list type and attaches a badge to it. `showCounts` fills in the
 * icons and amounts, first during setup and then again whenever an `ItemBc` message arrives.
 */
const [MASTERS, BEAUTIES] = [1, 2];

export class BigFourMain extends BaseSubMediator<BigFourMainUI> {
  static override readonly NAME = 'BigFourMain';
  override readonly layout = BigFourMainUI;

  /**
   * The numbers cross over: `btn1` opens list 2 and uses `BigFour2` with `bigFour1`, while `btn2`
   * opens list 1 and uses `BigFour1` with `bigFour`. Keep each row together when changing it.
   */
  private get entries() {
    const { btn1, btn2, imgCost1, imgCost2, lbCount1, lbCount2 } = this.view;
    return [
      { button: btn1, type: BEAUTIES, item: eItem.BigFour2, fnId: eFnId.bigFour1, icon: imgCost1, count: lbCount1 },
      { button: btn2, type: MASTERS, item: eItem.BigFour1, fnId: eFnId.bigFour, icon: imgCost2, count: lbCount2 },
    ];
  }

  override onInitUI() {
    for (const { button, type, fnId } of this.entries) {
      opens(button, 'BigFourView', () => type);
      const callback = (badge: { scale: { set(value: number): void } }) => badge.scale.set(1.3);
      RPMgr.setNode(button, RPPathMgr.prePath(fnId), null, { right: -1, top: -8, callback });
    }
    this.showCounts();
  }

  protected override readonly reactions: Reactions = { [CmdCode.ItemBc]: () => this.showCounts() };

  private showCounts() {
    for (const { item, icon, count } of this.entries) {
      // The count of 0 doesn't matter here, because only the icon and the amount in the player's
      // bag are read.
      const currency = new ItemVO(item, 0);
      icon.skin = currency.getItemIcon();
      count.text = currency.getBriefBagCount();
    }
  }
}
