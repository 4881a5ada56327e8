/** What a number of points of the seven-day activity brings. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { SevenDayActivityAllGiftItemUI } from '../../../../gen/ui/ui/sevenDayActivity/item/SevenDayActivityAllGiftItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { SevenDayActivityDyProxy } from '../../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import type { SevenDayActiveRewardRef } from '../../../../model/sevenDayActivity/sevenDayTables';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ItemBox } from '../../item/item/ItemBox';

export class SevenDayActivityAllGiftItem extends SevenDayActivityAllGiftItemUI {
  override $varName = 'SevenDayActivityAllGiftItem';
  private refId = 0;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
  }

  setData(row: SevenDayActiveRewardRef) {
    this.refId = row.refId;
    const state = SevenDayActivityDyProxy.re.getSevenDayVO();
    const need = state.getNeed(row);
    const isReached = state.score >= need;
    const isTaken = state.isTakePhaseReward(row.refId);
    this.lbName.text = Lang.p648 + need;
    this.lbProgress.text = `(${state.score}/${need})`;
    this.lbProgress.color = isReached ? ColorConsts.GREEN1 : ColorConsts.QUALITY_RED;
    GameUtil.setList(this.listReward, ItemUtils.design2itemList(row.reward), ItemBox);
    this.imgBg.skin = isReached && !isTaken ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.imgDone.visible = isTaken;
    this.btnTake.visible = !isTaken;
    this.btnTake.disabled = this.btnTake.gray = !isReached;
    RPMgr.setIcon(isReached && !isTaken, this.btnTake);
  }

  private claim({ target }: PointerEvent) {
    const { re } = SevenDayActivityDyProxy;
    BeMgr.it.bindCode(target, CmdCode.SevenDayActivityActiveReward);
    re.sendCmdSevenDayActivityActiveRewardReqMsg(re.getSevenDayVO().getActivityId(), this.refId);
  }
}
