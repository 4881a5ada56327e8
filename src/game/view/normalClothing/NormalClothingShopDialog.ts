/** Dialog where players exchange tokens for items. Players earn tokens by doing tasks in a clothing activity (节气华裳). */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny } from '../../../framework/Mediator';
import { NormalClothingShopDialogUI } from '../../../gen/ui/ui/normalClothing/NormalClothingShopDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { NormalClothingActivityVO } from '../../../model/normalClothing/NormalClothingActivityVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { NormalClothingShopItem } from './item/NormalClothingShopItem';
import { leftText } from './leftText';

/**
 * Lists the goods of the activity's exchange shop above a countdown to the end of the activity.
 * The activity comes in as the dialog's argument and is read again on each access, so `showGoods`
 * works with its current list. That method runs on opening, when the countdown ends, and after an
 * exchange or new activity data.
 */
declare global {
  interface ScreenArgs {
    NormalClothingShopDialog: NormalClothingActivityVO;
  }
}

export class NormalClothingShopDialog extends BaseMediator<NormalClothingShopDialogUI> {
  static override readonly NAME = 'NormalClothingShopDialog';
  override readonly layout = NormalClothingShopDialogUI;

  override onInitUI() {
    const { viewRes, lbTime1, lbTime2 } = this.view;
    viewRes.dataSource = eItem.NORMAL_CLOTHING_COIN;
    // The goods are drawn again at the end because `NormalClothingShopItem` then treats those with
    // a price in another item as over.
    const ended = () => {
      lbTime1.text = lbTime2.text = '';
      this.showGoods();
    };
    // Sets the caption as a side effect, so that it appears with the time and `ended` can clear
    // both.
    const textOf = (left: number) => {
      lbTime1.text = Lang.y173;
      return leftText(left);
    };
    countDown(lbTime2, () => this.state.info?.endTime ?? 0, ended, textOf);
    this.showGoods();
  }

  private get state() {
    return this.getArgs<'NormalClothingShopDialog'>();
  }

  private showGoods() {
    const goods = this.state.exchangeShopShowRefs;
    // Writes the position into the shared goods objects, since an entry's `setData` gets just the
    // object. It is renewed on each draw in case the list has changed.
    for (const [index, one] of goods.entries()) one.index = index;
    GameUtil.setList(this.view.list, goods, NormalClothingShopItem);
  }

  protected override readonly reactions = onAny(
    [CmdCode.NormalClothingExchange, CmdCode.GetDynamicActivityInfo, CmdCode.NormalClothingInfo],
    () => this.showGoods(),
  );
}
