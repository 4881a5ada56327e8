/** Dialog with the welcome gifts (进城贺礼): new players get some at once, and one for each of their first levels. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { EnterGameDialogUI } from '../../../gen/ui/ui/enterGame/EnterGameDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { EnterGameProxy } from '../../../model/enterGame/EnterGameProxy';
import { type EnterGameRewardsRef, EnterGameRewardsRefMgr } from '../../../model/enterGame/EnterGameRewardsRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { EnterGameLevelItem } from './item/EnterGameLevelItem';
import { EnterGameWelfareItem } from './item/EnterGameWelfareItem';

/** Values of `row` in the data table of gifts. New players can claim the gifts with these values right away. */
const GIFTS = [1, 2, 3];
/** Value of `row` for gifts that players can claim when they reach certain levels. */
const LADDER = [4];
/** When the list scrolls to a reward, this much of the entry above it stays visible, in layout pixels. */
const PEEK = 50;
/** Milliseconds to wait until the list has finished scrolling. */
const SETTLED = 100;

export class EnterGameDialog extends BaseMediator<EnterGameDialogUI> {
  static override readonly NAME = 'EnterGameDialog';
  static override readonly fnId = eFnId.EenterGame;
  override readonly layout = EnterGameDialogUI;

  protected override _isEventSwitch = true;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid215, this.view.btnClaim);
  }

  override onInitUI() {
    this.view.btnClaim.on(NodeEvent.Tap, this, this.claim);
    this.refresh();
  }

  override onClose() {
    EventCenter.event(NotifyName.DIALOG_CLOSE, EnterGameDialog.NAME);
    super.onClose();
  }

  protected override readonly reactions: Reactions = { [CmdCode.EnterGameRewardGet]: () => this.refresh() };

  private refresh() {
    const { listWelfare, listLevel, btnClaim } = this.view;
    const levels = EnterGameRewardsRefMgr.it.getRowEnterGameRewardsRefs(LADDER);
    GameUtil.setList(listWelfare, EnterGameRewardsRefMgr.it.getRowEnterGameRewardsRefs(GIFTS), EnterGameWelfareItem);
    GameUtil.setList(listLevel, levels, EnterGameLevelItem);
    listLevel.scrollTo(firstToClaim(levels));
    timer.once(SETTLED, this, () => {
      listLevel.scrollBar.value -= PEEK;
    });
    const canClaim = EnterGameProxy.re.isAllRed();
    btnClaim.gray = !canClaim;
    RPMgr.setIcon(canClaim, btnClaim);
  }

  private claim() {
    if (!EnterGameProxy.re.isAllRed()) return UIHelper.showTips(Lang.x216);
    EnterGameProxy.re.sendEnterGameRewardGetMsg();
  }
}

/**
 * Returns the index of the first level whose reward can be claimed, or else of the level after the last claimed one.
 */
function firstToClaim(levels: readonly EnterGameRewardsRef[]) {
  const { re } = EnterGameProxy;
  const ready = levels.findIndex((row) => re.canClaim(row));
  return ready >= 0 ? ready : levels.findLastIndex(({ refId }) => re.isClaimed(refId)) + 1;
}
