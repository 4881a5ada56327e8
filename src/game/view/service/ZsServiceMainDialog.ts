/** Her own customer service: the code that leads a phone there, and what she gets for it. */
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
    // The operator changes the picture behind the same address.
    if (customerUrl) this.view.imgEwm.skin = `${customerUrl}${customerUrl.includes('?') ? '&' : '?'}_t=${Date.now()}`;
  }
}
