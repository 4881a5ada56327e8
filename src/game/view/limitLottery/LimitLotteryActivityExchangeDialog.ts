/** Dialog where players exchange pearls for rewards. They win pearls by throwing rings into the magpie tree (鹊桥许愿). */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Reactions } from '../../../framework/Mediator';
import { LimitLotteryActivityExchangeDialogUI } from '../../../gen/ui/ui/limitLottery/LimitLotteryActivityExchangeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { LimitLotteryProxy } from '../../../model/limitLottery/LimitLotteryProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { LimitLotteryActivityExchangeItem } from './item/LimitLotteryActivityExchangeItem';

/**
 * Fills the dialog once from the activity's state, then keeps it current through a countdown and
 * two server messages. The `state` getter fetches the state anew on each use, so no copy is kept
 * here. A change of items updates the pearl display, and an exchange refreshes the existing rows
 * without building a new list.
 */
export class LimitLotteryActivityExchangeDialog extends BaseMediator<LimitLotteryActivityExchangeDialogUI> {
  static override readonly NAME = 'LimitLotteryActivityExchangeDialog';
  override readonly layout = LimitLotteryActivityExchangeDialogUI;

  private get state() {
    return LimitLotteryProxy.re.getLimitLotteryVO();
  }

  override onInitUI() {
    closeWithActivity(this, this.state.getDynamicVO()?.activityId ?? '');
    this.showTime();
    this.showPearls();
    GameUtil.setList(this.view.list, this.state.getLimitLotteryExchangeRefs(), LimitLotteryActivityExchangeItem);
  }

  private showTime() {
    // Counts to `closeTime`, while the screen with the tree counts to `endTime`, since exchanging
    // is still possible when throwing rings is not. Without activity data the end is 0.
    const end = () => this.state.getDynamicVO()?.closeTime ?? 0;
    const textOf = (left: number) => TimerUtils.leftTimer(left, `d${Lang.p71}hh${Lang.p149}mm${Lang.p150}`);
    countDown(this.view.lbTime, end, () => this.autoClose(0), textOf);
  }

  private showPearls() {
    // The currency shown at the top comes from the first exchange row's cost, so it stands for the
    // whole list. Without rows or a cost, the id falls back to 0.
    const [first] = this.state.getLimitLotteryExchangeRefs();
    this.view.viewRes.dataSource = ItemUtils.design2itemList(first?.cost)[0]?.itemRefId ?? 0;
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: () => this.showPearls(),
    [CmdCode.LimitLotteryExchange]: () => this.view.list.refresh(),
  };
}
