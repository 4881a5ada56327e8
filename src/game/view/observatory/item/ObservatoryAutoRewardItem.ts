/** List entry with the rewards of one quick clear (扫荡), which repeats a passed stage without playing it. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { CmdObservatoryQuickReward } from '../../../../gen/proto/observatory_pb';
import { ObservatoryAutoRewardItemUI } from '../../../../gen/ui/ui/observatory/item/ObservatoryAutoRewardItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ObservatoryProxy } from '../../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../../model/observatory/ObservatoryUtils';
import { listGoods } from '../../item/item/listGoods';

/**
 * Fills the entry in one pass through the `dataSource` setter, and `setData` takes the same path.
 * Title and rewards come from the server's result, while background and title colour come from the
 * theme of the activity that is current at that moment, because the result itself isn't asked for
 * a theme.
 */
export class ObservatoryAutoRewardItem extends ObservatoryAutoRewardItemUI {
  override $varName = 'ObservatoryAutoRewardItem';
  private play: CmdObservatoryQuickReward | undefined;

  override get dataSource(): CmdObservatoryQuickReward | undefined {
    return this.play;
  }

  override set dataSource(play: CmdObservatoryQuickReward | undefined) {
    this.play = play;
    // An entry without data keeps its former contents.
    if (!play) return;
    const { re } = ObservatoryProxy;
    const theme = re.getRefMgr(re.curActivityId ?? '')?.getConfigRef()?.type;
    this.lbTitle.text = StringUtil.format(Lang.m100, play.count);
    listGoods(this.list, ItemUtils.server2itemList(play.reward));
    // Comes after the title and rewards, so they appear even if the activity has no known theme.
    if (!theme) return;
    ObservatoryUtils.setViewSkin(theme, this.imgBg);
    ObservatoryUtils.setLabelColor6(theme, this.lbTitle);
  }

  setData(play: CmdObservatoryQuickReward) {
    this.dataSource = play;
  }
}
