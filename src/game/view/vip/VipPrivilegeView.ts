/** Screen that lists the benefits of each VIP level (贵客特权). */
import type { VipLevelRef } from '../../../core/config/VipLevelRefMgr';
import { GameUtil } from '../../../core/util/GameUtil';
import { VipPrivilegeViewUI } from '../../../gen/ui/ui/vip/VipPrivilegeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GlobalData } from '../../../model/player/GlobalData';
import { VipProxy } from '../../../model/vip/VipProxy';
import { VipNameItem } from './item/VipNameItem';
import { VipPrivilegeItem } from './item/VipPrivilegeItem';
import { showProgress } from './vipProgress';

/** From this VIP level on, the list of levels is scrolled down to the player's own level when the screen opens. */
const FAR = 9;

/**
 * The list on one side picks a level, and choose fills in the score and the benefit lines for it.
 */
export class VipPrivilegeView extends BaseMediator<VipPrivilegeViewUI> {
  static override readonly NAME = 'VipPrivilegeView';
  override readonly layout = VipPrivilegeViewUI;

  private levels: VipLevelRef[] = [];
  /**
   * Position in levels. The opening code uses the VIP level itself as a position, which relies on
   * the rows starting at level 0 without gaps.
   */
  private index = 0;

  override onInitUI() {
    const { vipLevel } = GlobalData.player;
    const { listName } = this.view;
    this.levels = VipProxy.re.getAllShowVipRefs();
    // Caps the position at the last row: with 12 rows, a player of level 15 starts on position 11.
    this.index = Math.min(vipLevel, this.levels.length - 1);
    showProgress(this.view);
    GameUtil.setSelectableList(
      listName,
      this.levels,
      VipNameItem,
      (index: number) => this.choose(index),
      (index: number) => index === this.index,
    );
    // Stops two rows early, so that the levels just below the player's own stay visible: level 9
    // scrolls to row 7.
    if (vipLevel >= FAR) listName.scrollTo(vipLevel - 2);
    this.choose(this.index);
  }

  /**
   * Shows the row at this position, or changes nothing if there is none.
   */
  private choose(index: number) {
    const row = this.levels[index];
    if (!row) return;
    this.index = index;
    const { boxLines, panelLines, lbLevel, lbScore } = this.view;
    lbLevel.text = `VIP${row.refId}`;
    lbScore.text = `所需经验 ${row.vipScore}`;
    // Removes the lines of the previous level, which would otherwise stay above the new ones.
    boxLines.destroyChildren();
    // Each part between <br> tags becomes one line. The first row.new lines are flagged: with a
    // value of 2, places 0 and 1.
    row.dec.split('<br>').forEach((line, place) => {
      boxLines.addChild(new VipPrivilegeItem()).setData(line, place < row.new);
    });
    // Returns to the top, as the player may have scrolled down in the previous level's text.
    panelLines.scrollTo(0, 0);
  }
}
