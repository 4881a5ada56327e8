/**
 * Tab page of the rewards screen with the reward for subscribing to the game's messages in the host app (订阅有礼). Its
 * button opens the screen where players subscribe.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { WxRewardType } from '../../../core/defs/WxRewardType';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { WelfarePushViewUI } from '../../../gen/ui/ui/welfare/WelfarePushViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { WxFunctionProxy } from '../../../model/wxFunction/WxFunctionProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { showItems } from '../luckyCat/showItems';

export class WelfarePushView extends BaseMediator<WelfarePushViewUI> {
  static override readonly NAME = 'WelfarePushView';
  static override readonly fnId = eFnId.WeiXinPush;
  override readonly layout = WelfarePushViewUI;

  override onInitUI() {
    const { listReward, btnGo } = this.view;
    showItems(listReward, ItemUtils.design2itemList(GameUtil.getConstantRefValue('WeiXinPushReward')));
    btnGo.on(NodeEvent.Tap, this, (click: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfId(eGetWay.WxSubscribe, WelfarePushView.NAME, click),
    );
    this.show();
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.WxReward], () => this.show());

  /** Shows the button, or a text instead if the host app has no messages to subscribe to. */
  private show() {
    const { btnGo, imgTaken, lbElsewhere } = this.view;
    imgTaken.visible = WxFunctionProxy.re.isTaken(WxRewardType.subscribe);
    const isHere = SdkPlatform.hostCan('sendSubscribe');
    btnGo.visible = isHere && !imgTaken.visible;
    lbElsewhere.visible = !isHere;
  }
}
