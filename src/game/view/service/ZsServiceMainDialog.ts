/** Dialog for a player's personal customer service (专属客服): a QR code to contact it, and the rewards for doing so. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { ZsServiceMainDialogUI } from '../../../gen/ui/ui/service/ZsServiceMainDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { listGoods } from '../item/item/listGoods';

export class ZsServiceMainDialog extends BaseMediator<ZsServiceMainDialogUI> {
  static override readonly NAME = 'ZsServiceMainDialog';
  static override readonly fnId = eFnId.ZsService;
  override readonly layout = ZsServiceMainDialogUI;

  override onInitUI() {
    const { customerReward, customerUrl } = GameConfig.gameConfig().channelJsonConfigs ?? {};
    const items = ItemUtils.design2itemList(customerReward);
    listGoods(this.view.listItem, items);
    GameUtil.setListItemMiddle(this.view.listItem, items.length, 4);
    this.view.boxReward.visible = !!items.length;
    // The operator may replace the picture without changing its address. The time in the address prevents an old copy.
    if (customerUrl) this.view.imgEwm.skin = `${customerUrl}${customerUrl.includes('?') ? '&' : '?'}_t=${Date.now()}`;
  }
}
