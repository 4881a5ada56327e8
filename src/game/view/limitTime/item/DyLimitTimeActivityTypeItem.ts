/** Tab for one activity with limited-time goals (限时活动), for example all goals for spending coins. */
import { RPMgr } from '../../../../framework/RPMgr';
import type { DyLimitTimeActivityVO } from '../../../../model/limitTime/DyLimitTimeActivityVO';
import { LimitRewardState } from '../../../../model/limitTime/DyLimitTimeRewardVO';
import { TagButton } from '../../common/item/TagButton';

export class DyLimitTimeActivityTypeItem extends TagButton {
  override $varName = 'DyLimitTimeActivityTypeItem';

  setData(state: DyLimitTimeActivityVO) {
    this.setTitle(state.typeRef?.name ?? state.info?.activityName ?? '');
    RPMgr.setIcon(
      state.getRewards().some((reward) => reward.getState() === LimitRewardState.Claimable),
      this,
    );
  }

  setSelect(selected: boolean) {
    this.selected = selected;
  }
}
