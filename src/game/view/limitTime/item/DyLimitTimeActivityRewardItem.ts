/** A target with its reward: how far she is, and the button to claim it. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { DyLimitTimeActivityRewardItemUI } from '../../../../gen/ui/ui/limitTime/item/DyLimitTimeActivityRewardItemUI';
import { DyLimitTimeActivityProxy } from '../../../../model/limitTime/DyLimitTimeActivityProxy';
import { type DyLimitTimeRewardVO, LimitRewardState } from '../../../../model/limitTime/DyLimitTimeRewardVO';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { dressButton } from '../../common/dressButton';
import { ItemBox } from '../../item/item/ItemBox';

const REACHED = '#57a74f';
const SHORT = '#ea4d49';

export class DyLimitTimeActivityRewardItem extends DyLimitTimeActivityRewardItemUI {
  override $varName = 'DyLimitTimeActivityRewardItem';
  private reward!: DyLimitTimeRewardVO;

  constructor() {
    super();
    this.btnGet.on(NodeEvent.Tap, this, this.claim);
  }

  setData(reward: DyLimitTimeRewardVO) {
    this.reward = reward;
    const { target } = reward.limitRewardRef;
    const progress = Math.max(0, reward.owner.progress);
    const state = reward.getState();
    const canClaim = state === LimitRewardState.Claimable;
    GameUtil.setList(this.listReward, reward.getItem(), ItemBox);
    this.lbDesc.text = reward.getTargetDesc();
    this.lbCount.text = `(${MathUtil.brief(progress)}/${MathUtil.brief(target)})`;
    this.lbCount.color = progress >= target ? REACHED : SHORT;
    this.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.imgDone.visible = state === LimitRewardState.Claimed;
    this.btnGet.visible = !this.imgDone.visible;
    dressButton(this.btnGet, canClaim ? 'main' : 'off');
    this.btnGet.disabled = !canClaim;
    RPMgr.setIcon(canClaim, this.btnGet);
  }

  private claim({ target }: PointerEvent) {
    const { activityId } = this.reward;
    if (!activityId) return;
    BeMgr.it.bindCode(target, CmdCode.DyLimitRewardActivityReward);
    DyLimitTimeActivityProxy.re.sendLimitRewardActivityRewardReqMsg(activityId, this.reward.getGiftId());
  }
}
