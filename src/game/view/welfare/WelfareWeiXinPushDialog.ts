/** Tells what subscribing to the game's messages brings, and leads to where she can. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { WelfareWeiXinPushDialogUI } from '../../../gen/ui/ui/welfare/WelfareWeiXinPushDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { WelfarePushItem } from './item/WelfarePushItem';

export class WelfareWeiXinPushDialog extends BaseMediator<WelfareWeiXinPushDialogUI> {
  static override readonly NAME = 'WelfareWeiXinPushDialog';

  override init() {
    this.toDialog();
    this.setViewComponent(new WelfareWeiXinPushDialogUI());
  }

  override onInitUI() {
    const { listReward, btnGo } = this.view;
    const items = ItemUtils.design2itemList(GameUtil.getConstantRefValue('WeiXinPushReward'));
    GameUtil.setList(listReward, items, WelfarePushItem);
    GameUtil.setListItemMiddle(listReward, items.length);
    btnGo.on(NodeEvent.Tap, this, this.follow);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.WEI_XIN_CLOSE);
  }

  private follow({ target }: PointerEvent) {
    BeMgr.it.bindView('WelfareDialog', BeTransVO.create(target));
    ViewMgr.it.pushByName('WelfareDialog', [eFnId.WeiXinPush]);
    this.destroy();
  }
}
