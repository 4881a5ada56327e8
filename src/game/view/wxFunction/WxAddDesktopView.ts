/** Tab page with the reward for adding the game to the phone's home screen. */
import { WxRewardType } from '../../../core/defs/WxRewardType';
import { CommonName } from '../../../model/common/CommonName';
import { WxAddView } from './WxAddView';

export class WxAddDesktopView extends WxAddView {
  protected override readonly type = WxRewardType.addDesktop;
  protected override readonly seen = CommonName.WxAddDesktop;

  constructor() {
    super('把铺子放到手机桌面，一点就到');
  }
}
