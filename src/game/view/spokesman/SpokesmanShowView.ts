/** Who leads in wealth, as the page of the contests' hub: the first seven in their clothes, and how long they still race. */
import { Lang } from '../../../core/text/Lang';
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import { TextFormatUtil } from '../../../core/util/TextFormatUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdSpokesmanRankRow } from '../../../gen/proto/spokesman_pb';
import { SpokesmanShowViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanShowViewUI';
import { BaseSubMediator } from '../../../mg/view/common/BaseSubMediator';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { opens } from '../../../mg/view/common/opens';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { SpokesmanRewardRefMgr } from '../../../model/spokesman/SpokesmanRewardRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';

const SERVERS = 'InvestServerList';
/** The last term whose end she has seen. */
const SEEN = 'SpokesmanPunch';

export class SpokesmanShowView extends BaseSubMediator<SpokesmanShowViewUI> {
  static override readonly NAME = 'SpokesmanShowView';
  override readonly layout = SpokesmanShowViewUI;

  /** Tells the chain of figures that is being dressed from those before it. */
  private round = 0;
  /** Who leads in the rank that stands here. */
  private first: CmdSpokesmanRankRow | undefined;

  private get places() {
    const { place1, place2, place3, place4, place5, place6, place7 } = this.view;
    return [place1, place2, place3, place4, place5, place6, place7];
  }

  override onInitUI() {
    const { view } = this;
    opens(view.btnDetails, 'SpokesmanPriView');
    opens(view.imgRank1, 'SpokesmanNowRankDialog');
    opens(view.imgLastRank, 'SpokesmanRankDialog');
    opens(view.btnSee, SERVERS, () => 'spokesman');
    this.places.forEach((slot, index) => {
      slot.setScale(index + 1);
      slot.reset();
    });
    view.imgLastRank.visible = SpokesmanProxy.re.historyVOs.size > 0;
    this.showServers();
    this.showOwn();
    const end = () => SpokesmanProxy.re.infoVO.nextSettlementTime;
    countDown(view.lbTime, end, '', (left) => `${TimerUtils.leftTime(left)}后第一名成为全服代言人`);
    void SpokesmanProxy.re.sendSpokesmanRank();
    this.tellEnd();
  }

  override onClose() {
    this.round++;
    super.onClose();
  }

  /** Once for each term. */
  private tellEnd() {
    const last = SpokesmanProxy.re.lastHistoryVO;
    if (!last || Number(CommonProxy.re.getValue(SEEN) ?? 0) === last.time) return;
    void CommonProxy.re.sendPlayerAppendInfoSave(SEEN, String(last.time), true);
    // In line, as the hub around this page may still be on its way: it would come on top.
    DialogViewManager.ins().push('SpokesmanPunchDialog');
  }

  // ---- news

  protected override readonly reactions: Reactions = {
    // At midnight, when another race may begin, and once it is told who has won the last one.
    [CmdCode.SpokesmanInfo]: () => {
      this.showServers();
      return SpokesmanProxy.re.sendSpokesmanRank();
    },
    [CmdCode.SpokesmanRank]: () => this.showRank(),
    [CmdCode.SpokesmanSettlementBc]: () => this.tellEnd(),
  };

  /** Further pages, which the whole rank asks for, change nothing here. */
  private showRank() {
    this.showOwn();
    const first = SpokesmanProxy.re.rankVO?.playerInfo.at(0);
    if (first && first === this.first) return;
    this.first = first;
    this.dress(0, ++this.round);
  }

  private showServers() {
    const names = SpokesmanProxy.re.infoVO.getServerNames();
    this.view.boxServers.visible = names.length > 0;
    this.view.lbServers.text = names.join('、');
  }

  private showOwn() {
    const own = SpokesmanProxy.re.rankVO?.myInfo;
    const rank = own?.rank ?? 0;
    const most = SpokesmanRewardRefMgr.it.getMaxLv();
    const isIn = rank > 0 && rank <= most;
    this.view.lbOwnRank.text = isIn ? TextFormatUtil.format(Lang.p508, rank) : `未进前${most}`;
    this.view.lbOwnScore.text = MathUtil.brief(longToNumber(own?.score));
  }

  /** One after another, as each takes some time. */
  private dress(index: number, round: number) {
    const slot = this.places[index];
    if (!slot || round !== this.round) return;
    const row = SpokesmanProxy.re.rankVO?.playerInfo[index];
    const goOn = () => this.dress(index + 1, round);
    if (row) slot.setData(row, goOn);
    else {
      slot.reset();
      goOn();
    }
  }
}
