/**
 * Tab page with the seven wealthiest players, and the time until the first of them becomes spokesman (代言人). It belongs
 * to the screen of the ranking contests.
 */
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
/** Key under which the server saves the last term whose result the player has seen. */
const SEEN = 'SpokesmanPunch';

export class SpokesmanShowView extends BaseSubMediator<SpokesmanShowViewUI> {
  static override readonly NAME = 'SpokesmanShowView';
  override readonly layout = SpokesmanShowViewUI;

  /** Goes up whenever the characters are drawn again, so that an unfinished earlier drawing stops. */
  private round = 0;
  /**
   * First entry of the leaderboard when the characters were last drawn. A new leaderboard has a different object as its
   * first entry.
   */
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

  /** Opens the dialog that announces the new spokesman, unless the player has already seen it. */
  private tellEnd() {
    const last = SpokesmanProxy.re.lastHistoryVO;
    if (!last || Number(CommonProxy.re.getValue(SEEN) ?? 0) === last.time) return;
    void CommonProxy.re.sendPlayerAppendInfoSave(SEEN, String(last.time), true);
    // Queued, because the screen around this tab page may still be loading, and would cover the dialog.
    DialogViewManager.ins().push('SpokesmanPunchDialog');
  }

  // ---- notifications and the wealthiest players

  protected override readonly reactions: Reactions = {
    // The server sends this at midnight, because a new term may begin, and again when the new spokesman is known.
    [CmdCode.SpokesmanInfo]: () => {
      this.showServers();
      return SpokesmanProxy.re.sendSpokesmanRank();
    },
    [CmdCode.SpokesmanRank]: () => this.showRank(),
    [CmdCode.SpokesmanSettlementBc]: () => this.tellEnd(),
  };

  /** Draws the characters again only if the leaderboard is new, not if more entries were added to its end. */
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

  /** Draws the characters one after another, because each takes some time. */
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
