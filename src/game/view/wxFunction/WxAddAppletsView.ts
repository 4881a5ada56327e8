/** Tab page with the reward for adding the game to the host app's list of saved mini-games. */
import { WxRewardType } from '../../../core/defs/WxRewardType';
import { CommonName } from '../../../model/common/CommonName';
import { WxAddView } from './WxAddView';

export class WxAddAppletsView extends WxAddView {
  protected override readonly type = WxRewardType.addApplets;
  protected override readonly seen = CommonName.WxAddApplets;

  constructor() {
    super('收进我的小程序，下次好找');
  }
}
