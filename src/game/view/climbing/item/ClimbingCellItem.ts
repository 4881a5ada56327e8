/** Shows one landing of the climbing tower: its guard or treasure, and the player if they stand there. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { ClimbingCellItemUI } from '../../../../gen/ui/ui/climbing/item/ClimbingCellItemUI';
import { ClimbingProxy } from '../../../../model/climbing/ClimbingProxy';
import type { ClimbingRef } from '../../../../model/climbing/ClimbingVO';
import { FightProxy } from '../../../../model/fight/FightProxy';
import { FightUtil } from '../../../../model/talent/FightUtil';
import { headOf } from '../../mainline/item/MainlineEnemyView';

export class ClimbingCellItem extends ClimbingCellItemUI {
  override $varName = 'ClimbingCellItem';

  /** Shows a stage. If it is undefined, shows the place where the player starts. */
  setData(stage: ClimbingRef | undefined) {
    const tower = ClimbingProxy.re.getClimbingVO();
    const isPassed = !!stage && tower.isClimbing(stage.refId);
    const enemy = stage?.monsterRefId ?? 0;
    this.lbStart.visible = !stage;
    this.boxMonster.visible = !!enemy && !isPassed;
    this.imgReward.visible = !!stage && !enemy && !isPassed;
    this.imgPassed.visible = isPassed;
    this.imgGlow.visible = stage?.refId === tower.curMaxRefId + 1;
    if (!this.boxMonster.visible) return;
    const [leader] = FightProxy.re.getEnemyList(enemy) ?? [];
    this.imgMonster.skin = leader ? headOf(leader.talentId) : '';
    this.lbName.text = leader?.title ?? '';
    this.lbPower.text = MathUtil.brief(FightUtil.getEnemyPower(enemy));
  }
}
