/**
 * Dialog about the spokesman (代言人), a title for the wealthiest player. Shows the spokesman's privileges, and the
 * rewards for the best ranks by wealth.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import { SpokesmanPriViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanPriViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SpokesmanRefMgr } from '../../../model/spokesman/SpokesmanRefMgr';
import { SpokesmanRewardRefMgr } from '../../../model/spokesman/SpokesmanRewardRefMgr';
import { SpokesmanTierItem } from './item/SpokesmanTierItem';

export class SpokesmanPriView extends BaseMediator<SpokesmanPriViewUI> {
  static override readonly NAME = 'SpokesmanPriView';
  override readonly layout = SpokesmanPriViewUI;

  override onInitUI() {
    this.view.htmlDesc.html = SpokesmanRefMgr.it.getAllRefs().at(0)?.privilegeDesc ?? '';
    GameUtil.setList(this.view.list, SpokesmanRewardRefMgr.it.getAllRefs(), SpokesmanTierItem);
  }
}
