/** Slot in a team for the guild war (商会争锋). It shows a talent (staff member) or is free. */
import { GameUtil } from '../../../../core/util/GameUtil';
import type { List } from '../../../../engine';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import type { WarTalent } from '../../../../model/invest/warRecords';
import { ItemVO } from '../../../../model/item/ItemVO';
import { ItemBox } from '../../item/item/ItemBox';

export class InvestTeamItemCell extends ItemBox {
  override $varName = 'InvestTeamItemCell';

  constructor() {
    super();
    this.showTipsEnable = this.boxEffect.visible = false;
  }
}

/** Shows the members of a team in a list, followed by the slots that are still free. */
export function showMembers(list: List, talents: readonly Pick<WarTalent, 'talentId'>[] = []) {
  const { teamLimit } = InvestRefMgr.it.getConfig();
  const members = talents.map(({ talentId }) => new ItemVO(talentId, 0));
  const places = Array.from({ length: teamLimit }, (_, index) => members[index] ?? null);
  GameUtil.setList(list, places, InvestTeamItemCell);
}
