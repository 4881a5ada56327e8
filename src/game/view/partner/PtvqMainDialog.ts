/** Dialog that shows which rewards players get in the partner app (同好有礼), with a link to that app. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { PtvqMainDialogUI } from '../../../gen/ui/ui/partner/PtvqMainDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { listGoods } from '../item/item/listGoods';

/**
 * Fills a list with the rewards named in the channel's JSON config, and passes the link from the
 * same config to the platform's SDK on a tap. Both values are read once, in onInitUI, so an open
 * dialog doesn't follow later changes of the config.
 */
export class PtvqMainDialog extends BaseMediator<PtvqMainDialogUI> {
  static override readonly NAME = 'PtvqMainDialog';
  static override readonly fnId = eFnId.TeShanVq;
  override readonly layout = PtvqMainDialogUI;

  override onInitUI() {
    // Only vqUrl has a default. A config without vqReward passes undefined on to design2itemList.
    const { vqUrl = '', vqReward } = GameConfig.gameConfig().channelJsonConfigs ?? {};
    const items = ItemUtils.design2itemList(vqReward);
    listGoods(this.view.list, items);
    GameUtil.setListItemMiddle(this.view.list, items.length, 4);
    this.view.btnReward.on(NodeEvent.Tap, this, () => SdkPlatform.instance.openTeShanApp({ url: vqUrl }));
  }
}
