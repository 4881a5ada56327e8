/**
 * Dialog that explains step by step how to add the game to the phone's home screen, or to the host app's list of saved
 * mini-games.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { WxRewardType } from '../../../core/defs/WxRewardType';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { WxAddGuideViewUI } from '../../../gen/ui/ui/wxFunction/WxAddGuideViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { type GuideStep, WxAddStepItem } from './WxAddStepItem';

declare global {
  interface ScreenArgs {
    /**
     * WxAddView passes the type of its own page, which decides the instructions that are shown.
     */
    WxAddGuideView: readonly [type: WxRewardType];
  }
}

/**
 * Just the second step differs between the two goals, so its menu entry and button sign are passed
 * in.
 */
const steps = (entry: string, sign: string): GuideStep[] => [
  { number: '一', text: '点屏幕右上角的菜单', sign: '•••' },
  { number: '二', text: `在菜单里选“${entry}”`, sign },
  { number: '三', text: '回到这里，领取礼包', sign: '领取' },
];

export class WxAddGuideView extends BaseMediator<WxAddGuideViewUI> {
  static override readonly NAME = 'WxAddGuideView';
  override readonly layout = WxAddGuideViewUI;

  override onInitUI() {
    const [type] = this.getArgs<'WxAddGuideView'>();
    // A type other than addDesktop gets the instructions for the list of saved mini-games.
    const rows = type === WxRewardType.addDesktop ? steps('添加到桌面', '桌面') : steps('添加到我的小程序', '小程序');
    GameUtil.setList(this.view.listStep, rows, WxAddStepItem);
    this.view.btnKnown.on(NodeEvent.Tap, this, this.destroy);
  }

  override onClose() {
    // The event carries no type. Each WxAddView that listens marks itself as guided, so reading
    // one set of instructions unlocks the claim button on both pages.
    EventCenter.event(NotifyName.WX_ADD_GUIDE_VIEW_CLOSE);
    super.onClose();
  }
}
