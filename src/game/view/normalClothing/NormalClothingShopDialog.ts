/** The coin shop of a clothing activity. */
import { Second } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { timer } from '../../../engine';
import { NormalClothingShopDialogUI } from '../../../gen/ui/ui/normalClothing/NormalClothingShopDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { NormalClothingActivityVO } from '../../../model/normalClothing/NormalClothingActivityVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { NormalClothingShopItem } from './item/NormalClothingShopItem';
import { timeLeft } from './timeLeft';

declare global {
  interface ScreenArgs {
    NormalClothingShopDialog: NormalClothingActivityVO;
  }
}

export class NormalClothingShopDialog extends BaseMediator<NormalClothingShopDialogUI> {
  static override readonly NAME = 'NormalClothingShopDialog';
  override readonly layout = NormalClothingShopDialogUI;

  override onInitUI() {
    this.view.viewRes.dataSource = eItem.NORMAL_CLOTHING_COIN;
    this.view.lbTime1.text = Lang.y173;
    this.showTime();
    timer.loop(Second, this, this.showTime);
    this.showGoods();
  }

  private get state() {
    return this.getArgs<'NormalClothingShopDialog'>();
  }

  private showTime() {
    const { lbTime1, lbTime2 } = this.view;
    lbTime2.text = timeLeft(this.state);
    if (lbTime2.text) return;
    lbTime1.text = '';
    timer.clear(this, this.showTime);
  }

  private showGoods() {
    const goods = this.state.exchangeShopShowRefs;
    for (const [index, one] of goods.entries()) one.index = index;
    GameUtil.setList(this.view.list, goods, NormalClothingShopItem);
  }

  override listNotificationInterests() {
    return [CmdCode.NormalClothingExchange, CmdCode.GetDynamicActivityInfo, CmdCode.NormalClothingInfo];
  }

  override handleNotification() {
    this.showGoods();
  }
}
