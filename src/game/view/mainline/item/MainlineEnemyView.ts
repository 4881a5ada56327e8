/** Portrait and name of the leader of a group of opponents. */
import { MainlineEnemyViewUI } from '../../../../gen/ui/ui/mainline/MainlineEnemyViewUI';
import { FightProxy } from '../../../../model/fight/FightProxy';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Takes the first opponent of the group as its leader and shows their picture and title. If the
 * group has no opponents, the portrait and name stay as they were. `headOf` needs no view and
 * gives an empty path for an unknown talent.
 */
export class MainlineEnemyView extends MainlineEnemyViewUI {
  setData(groupId: number | string) {
    const [leader] = FightProxy.re.getEnemyList(Number(groupId)) ?? [];
    if (!leader) return;
    this.imgHead.skin = headOf(leader.talentId);
    this.txtName.text = leader.title;
  }
}

export function headOf(talentId: number) {
  const talent = TalentRefMgr.it.getTalentRefById(talentId);
  return talent ? PathUtil.getPaintingHeadBg(talent) : '';
}
