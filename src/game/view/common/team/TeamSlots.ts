/** Shows a team of talents (staff members). A tap on a slot opens the dialog where the player chooses the team. */
import { hearTaps } from '../../../../core/util/listBinding';
import type { List } from '../../../../engine';
import type { ScreenFor } from '../../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { isFull, strongest, type Team, type TeamRules, teamOf } from '../../../../model/talent/teams';
import { ItemTalentBox } from '../../item/item/ItemTalentBox';
import type { TeamPickerArgs } from './TeamPickerDialog';

export class TeamSlots {
  ids: number[];

  constructor(
    private readonly list: List,
    private readonly rules: TeamRules,
    /** Dialog that opens when a slot is tapped: a subclass of `TeamPickerDialog`. */
    private readonly picker: ScreenFor<TeamPickerArgs>,
    /** Called when the team is first shown, and after each change. */
    private readonly changed: (team: Team) => unknown,
  ) {
    this.ids = teamOf(rules.size);
    this.draw();
  }

  get isFull() {
    return isFull(this.ids);
  }

  fill() {
    this.set(strongest(this.rules));
  }

  set(team: Team) {
    if (this.list.destroyed) return;
    this.ids = teamOf(this.rules.size, team);
    this.draw();
  }

  private draw() {
    drawTeam(this.list, this.ids, (index) => this.pick(index));
    this.changed(this.ids);
  }

  private pick(index: number) {
    const { picker } = this;
    const args: TeamPickerArgs = [this.ids, ({ talents }) => this.set(talents)];
    ViewMgr.it.pushFrom(this.list.getCell(index), picker, args);
  }
}

/** Shows a team of the player's own talents (staff members) in a list. IDs of 0 or less are empty slots. */
export function drawTeam(list: List, team: Team, tap?: (index: number) => unknown) {
  list.itemRender = ItemTalentBox;
  list.renderHandler = (cell: ItemTalentBox, index: number) => cell.setMyTalentInfo(team[index]);
  hearTaps(list, (index) => tap?.(index));
  list.array = [...team];
}
