/** Returns the name and picture of the rich buyer whom the player fights at the end of the current bargaining stage. */
import { BargainProxy } from '../../../model/bargain/BargainProxy';
import { BargainRefMgr } from '../../../model/bargain/BargainRefMgr';
import { FightProxy } from '../../../model/fight/FightProxy';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';

export function bossOf() {
  const stage = BargainRefMgr.it.getStage(BargainProxy.re.getCurStage());
  const [leader] = FightProxy.re.getEnemyList(stage?.bossEnemyGroupRefId ?? 0) ?? [];
  const talent = leader && TalentRefMgr.it.getTalentRefById(leader.talentId);
  return { name: leader?.title ?? '', picture: talent ? PathUtil.getPaintingBgOfCfg(talent) : '' };
}
