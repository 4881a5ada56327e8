/**
 * Screen of the spokesman (代言人), a title for the wealthiest player. It shows the current and former spokesmen, the
 * players whom the spokesman has banned, and buttons for likes, red packets and rewards.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TextFormatUtil } from '../../../core/util/TextFormatUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdSpokesmanPlayer } from '../../../gen/proto/spokesman_pb';
import { SpokesmanCountViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanCountViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../model/dress/DressHelper';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { GlobalData } from '../../../model/player/GlobalData';
import { rankHubTab } from '../../../model/rankActivity/rankHubPages';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { SpokesmanBanLine } from './item/SpokesmanBanLine';
import { spokesmanPath } from './spokesmanCtrl';

const HUB = 'DyRankActivityNewView';
/** Number of visible lines in the list of players whom the spokesman has banned. Longer lists scroll. */
const LINES = 3;
/** Milliseconds after which the list of banned players scrolls by one line, and how long this movement takes. */
const [PAUSE, GLIDE] = [2500, 500];
/** X of the tab for the current spokesman: beside the tab for former spokesmen, and without that tab. */
const [BESIDE, ALONE] = [385, 275];

export class SpokesmanCountView extends BaseMediator<SpokesmanCountViewUI> {
  static override readonly NAME = 'SpokesmanCountView';
  static override readonly fnId = eFnId.spokesman;
  override readonly layout = SpokesmanCountViewUI;

  private shown: CmdSpokesmanPlayer | undefined;
  /** Number of the term whose spokesman is shown, or 0 for the current term. */
  private term = 0;
  private lines: string[] = [];

  private get isCurrent() {
    return !this.term;
  }

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.btnHelp];
    view.rules.sysId = eSysType.spokesman;
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.preBtn.label = '往届代言人';
    view.nowBtn.label = '本届代言人';
    view.list.itemRender = SpokesmanBanLine;
    view.list.renderHandler = (cell: SpokesmanBanLine, index: number) => cell.setData(view.list.array[index]);
    this.bindButtons();
    RPMgr.setNode(view.btnReward, spokesmanPath('reward'));
    RPMgr.setNode(view.btnWorship, spokesmanPath('wish'));
    RPMgr.setNode(view.btnMyRP, spokesmanPath('rp2'));
    for (const badge of ['rp', 'global', 'guild'] as const) RPMgr.setNode(view.btnSpokesmanRP, spokesmanPath(badge));
    this.show(SpokesmanProxy.re.curVO);
  }

  override onClose() {
    super.onClose();
    this.shown = undefined;
  }

  private bindButtons() {
    const { view } = this;
    opens(view.btnPrivilege, 'SpokesmanPriView');
    opens(view.btnReward, 'SpokesmanRewardView');
    opens(view.preBtn, 'SpokesmanPreView');
    opens(view.btnSpokesmanRP, 'SpokesmanGiveRedBagView');
    opens(view.btnWealthRank, HUB, () => TabArgs.create({ tabIndex: rankHubTab('SpokesmanShowView') }));
    view.btnMyRP.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      const { rp } = SpokesmanProxy.re;
      if (rp) ViewMgr.it.pushFrom(event.target, 'SpokesmanGetRedBagView', rp);
    });
    view.nowBtn.on(NodeEvent.Tap, this, () => !this.isCurrent && this.show(SpokesmanProxy.re.curVO));
    view.btnWorship.on(NodeEvent.Tap, this, () => {
      void SpokesmanProxy.re.sendSpokesmanWish();
    });
    view.boxRole.on(NodeEvent.Tap, this, () => {
      const { shown } = this;
      if (shown && shown.playerId !== GlobalData.player.playerId)
        FriendUtil.showPlayerDetail(shown.playerId, shown.serverId);
    });
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.SpokesmanInfo]: () => this.isCurrent && this.show(SpokesmanProxy.re.curVO),
    ...onAny([CmdCode.SpokesmanPermissionBc, CmdCode.SpokesmanPermissionCancelBc], () => this.showBans()),
    ...onAny([CmdCode.SpokesmanRedPackage, CmdCode.SpokesmanRedPacketBc, CmdCode.SpokesmanRedPacketGet], () =>
      this.showButtons(),
    ),
    [CmdCode.SpokesmanWish]: () => {
      this.showButtons();
      ViewMgr.it.pushByName('SpokesmanWorshipView');
    },
    [NotifyName.SpokesmanCountRefresh]: ([term, player]) => {
      if (player?.playerId !== this.shown?.playerId) this.show(player, term);
    },
  };

  // ---- spokesman on the screen, and buttons

  private show(player: CmdSpokesmanPlayer | undefined, term = 0) {
    const { view } = this;
    const { historyVOs } = SpokesmanProxy.re;
    this.shown = player;
    this.term = player?.playerId === SpokesmanProxy.re.curVO?.playerId ? 0 : term;
    const { isCurrent } = this;
    view.lbName.text = player?.playerName ?? Lang.zz54;
    if (player?.clothingRefIds.length) DressHelper.putModelWithClothes(view.boxRole, player.clothingRefIds, null, true);
    else view.boxRole.destroyChildren();
    this.setFemaleBg(player?.clothingRefIds ?? [], view.getChildIndex(view.boxPage));
    view.preBtn.visible = historyVOs.size > 1;
    view.nowBtn.x = view.preBtn.visible ? BESIDE : ALONE;
    view.preBtn.selected = !isCurrent;
    view.nowBtn.selected = isCurrent;
    const end = () => (isCurrent && player ? SpokesmanProxy.re.infoVO.nextSettlementTime : 0);
    const past = isCurrent ? '' : TextFormatUtil.format(Lang.zz80, GameUtil.numberToChinese(term));
    countDown(view.lbTime, end, past, (left) => `${Lang.p211}${Lang.p58}: ${TimerUtils.leftTime(left)}`);
    this.showButtons();
    this.showBans();
  }

  /**
   * Shows the buttons for likes and red packets if the player can use them. Hides them while a former spokesman is on
   * the screen.
   */
  private showButtons() {
    const { view, isCurrent } = this;
    const { curVO, isSpokesman, infoVO, rpNum } = SpokesmanProxy.re;
    view.btnSpokesmanRP.visible = isCurrent && isSpokesman;
    view.btnMyRP.visible = isCurrent && !isSpokesman && rpNum > 0;
    view.btnWorship.visible = isCurrent && !!curVO && !isSpokesman && !infoVO.wish;
    view.lbSpokesmanRPNum.text = String(infoVO.dailyRPCount);
    view.lbMyRPNum.text = String(rpNum);
  }

  // ---- bans by the spokesman

  private showBans() {
    timer.clear(this, this.glide);
    this.lines = this.isCurrent ? SpokesmanProxy.re.infoVO.banRecordStr : [];
    this.view.listImg.visible = this.lines.length > LINES;
    if (!this.view.listImg.visible) return;
    this.drawLines();
    timer.loop(PAUSE, this, this.glide);
  }

  private drawLines() {
    this.view.list.array = [...this.lines];
    this.view.list.scrollTo(0);
  }

  /** Scrolls the list of banned players by one line. The line that disappears at the top is added again at the end. */
  private glide() {
    this.view.list.tweenTo(1, GLIDE, () => {
      if (this._isClose) return;
      this.lines.push(...this.lines.splice(0, 1));
      this.drawLines();
    });
  }
}
