/**
 * Dialog where the player chooses a team of talents (staff members). Nothing changes until the player saves the team.
 */
import { hearTaps } from '../../../../core/util/listBinding';
import { MathUtil } from '../../../../core/util/MathUtil';
import { type Label, type List, type Node, NodeEvent } from '../../../../engine';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import {
  membersOf,
  strongest,
  type Team,
  type TeamRules,
  teamOf,
  teamPower,
  toggled,
} from '../../../../model/talent/teams';
import { drawTeam } from './TeamSlots';

/** The current team, and a callback that receives the new one. IDs of 0 or less are empty slots. */
export type TeamPickerArgs = readonly [team: Team, save: (chosen: { talents: number[] }) => unknown];

/** Controls that the layout of each team dialog contains. */
export interface TeamPickerView extends Node {
  list: List;
  listTalent: List;
  lblPower: Label;
  lblNum: Label;
  btn1: Node;
  btn2: Node;
}

/** Width of the space for the team, and of each talent's slot, in layout pixels. */
const [ROOM, PLACE] = [610, 112];

export abstract class TeamPickerDialog<View extends TeamPickerView, Row extends Node> extends BaseMediator<View> {
  protected team: number[] = [];
  protected abstract readonly rules: TeamRules;
  protected abstract readonly row: new () => Row;

  /** Returns the talents that the player can choose from, in the order of the list. */
  protected abstract candidates(): TalentInfoVO[];
  protected abstract drawRow(row: Row, talent: TalentInfoVO): unknown;
  /** Returns the reason why this talent can't join the team, or undefined if they can. */
  protected abstract refusal(talentRefId: number): string | undefined;

  /** The arguments of the dialog. Subclasses that are opened with other arguments override this. */
  protected get opening(): TeamPickerArgs {
    return this.getArgs<TeamPickerArgs>();
  }

  override onInitUI() {
    const { btn1, btn2 } = this.view;
    const [team] = this.opening;
    btn1.on(NodeEvent.Tap, this, () => this.choose(strongest(this.rules)));
    btn2.on(NodeEvent.Tap, this, this.save);
    this.fitList();
    this.choose(teamOf(this.rules.size, team));
  }

  /** Shrinks the list of team members if it is too wide for the dialog. */
  private fitList() {
    const { list } = this.view;
    const { size } = this.rules;
    list.width = size * PLACE + (size - 1) * list.spaceX;
    list.scale.set(Math.min(1, ROOM / list.width));
    list.x = (this.view.width - list.width * list.scaleX) / 2;
  }

  protected draw() {
    const { list, listTalent, lblPower, lblNum } = this.view;
    const { team } = this;
    const talents = this.candidates();
    drawTeam(list, team, (index) => this.toggle(team[index]));
    listTalent.itemRender = this.row;
    listTalent.renderHandler = (row: Row, index: number) => this.drawRow(row, talents[index]);
    hearTaps(listTalent, (index) => this.toggle(talents[index].talentRefId));
    listTalent.array = talents;
    lblPower.text = MathUtil.brief(teamPower(team));
    lblNum.text = `${membersOf(team).length}/${team.length}`;
  }

  private choose(team: number[]) {
    this.team = team;
    this.draw();
  }

  private toggle(talentRefId: number) {
    if (talentRefId <= 0) return;
    const refusal = this.refusal(talentRefId);
    if (refusal) return UIHelper.showTips(refusal);
    this.choose(toggled(this.team, talentRefId));
  }

  private save() {
    const [, save] = this.opening;
    save({ talents: this.team });
    this.destroy();
  }
}
