/** Tab page of the furniture handbook with bonuses for collecting furniture of each quality. */
import { Lang } from '../../../../../core/text/Lang';
import { GameUtil } from '../../../../../core/util/GameUtil';
import type { Reactions } from '../../../../../framework/Mediator';
import { SubCollectUI } from '../../../../../gen/ui/ui/manor/SubCollectUI';
import { BaseSubMediator } from '../../../../../mg/view/common/BaseSubMediator';
import { UIHelper } from '../../../../../mg/view/tips/UIHelper';
import { ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';
import { CmdCode } from '../../../../../runtime/net/CmdCode';
import { SubCollectItem } from '../item/SubCollectItem';

/**
 * Keeps no state of its own: the page reads everything from the config and ManorProxy whenever the
 * tab changes or a level-up is reported.
 */
export class SubCollect extends BaseSubMediator<SubCollectUI> {
  static override readonly NAME = 'SubCollect';
  override readonly layout = SubCollectUI;

  override byTabChanged() {
    this.refresh();
  }

  protected override readonly reactions: Reactions = {
    // A level-up changes both the numbers in an entry and whether it can rise again, so the whole
    // list is sorted and filled anew.
    [CmdCode.HomeCollectLevelUp]: () => {
      UIHelper.showTips(Lang.c65);
      this.refresh();
    },
  };

  private refresh() {
    const keys = ManorRefMgr.it.getCollectKeys();
    // Qualities that can be levelled up move to the top, and both groups keep their config order.
    // With keys 1 to 5 and 2 and 4 ready, the order is 2, 4, 1, 3, 5.
    const ready = keys.filter((quality) => ManorProxy.re.showRpFurnOrder(quality));
    const order = [...ready, ...keys.filter((quality) => !ready.includes(quality))];
    GameUtil.setList(this.view.list, order, SubCollectItem);
  }
}
