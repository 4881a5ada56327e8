/** Dialog with the history of a treasure pot (聚宝盆): diamonds that were added, and diamonds that the player took out. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { CornucopiaRecordViewUI } from '../../../gen/ui/ui/cornucopia/CornucopiaRecordViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { CornucopiaProxy } from '../../../model/cornucopia/CornucopiaProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CornucopiaRecordItem, type PotRecord } from './item/CornucopiaRecordItem';

/**
 * `diamonds` is the number of diamonds in the treasure pot. `total` also includes those that the player has taken out.
 */
type Args = readonly [activityId: string, diamonds: number, total: number];

declare global {
  interface ScreenArgs {
    CornucopiaRecordView: Args;
  }
}

/**
 * Each tab shows one side of the pot's history. The records come from the proxy's state for the
 * activity, but the two totals come from the arguments, so a reply from the server changes the
 * list and not the totals.
 */
export class CornucopiaRecordView extends BaseMediator<CornucopiaRecordViewUI> {
  static override readonly NAME = 'CornucopiaRecordView';
  override readonly layout = CornucopiaRecordViewUI;

  /**
   * The handler is set before the index, so that choosing the first tab can already reach it. The
   * records are requested last, and the reply draws the list again.
   */
  override onInitUI() {
    const { tab } = this.view;
    tab.labels = [Lang.zz8, Lang.zz9].join(',');
    tab.selectHandler = () => this.refresh();
    tab.selectedIndex = 0;
    const [activityId] = this.getArgs<'CornucopiaRecordView'>();
    CornucopiaProxy.re.sendTreasurePotHistory(activityId);
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.TreasurePotHistory], () => this.refresh());

  private refresh() {
    const [activityId, diamonds, total] = this.getArgs<'CornucopiaRecordView'>();
    const state = CornucopiaProxy.re.getDyCornucopiaVO(activityId);
    const { tab, list, lbTxt, lbTotal } = this.view;
    const isSaves = tab.selectedIndex === 0;
    const records: readonly PotRecord[] = (isSaves ? state?.saves : state?.takes) ?? [];
    // Shows the records in reverse order. `reverse` works in place, so without the copy each
    // refresh would turn the proxy's own array around.
    GameUtil.setList(list, [...records].reverse(), CornucopiaRecordItem);
    EmptyTip.checkTip(!records.length, isSaves ? '盆中还没有存入钻石' : '还没有从盆中领取过钻石', list);
    lbTxt.text = isSaves ? Lang.zz31 : Lang.zz13;
    // The amount taken out is what ever went in minus what is still there: with a total of 600 and
    // 200 in the pot, it is 400. It never falls below 0.
    lbTotal.text = String(isSaves ? total : Math.max(0, total - diamonds));
  }
}
