/** The choice of a team: its places above, the staff below. A tap puts somebody in or out; only saving hands it back. */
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

/** Free places have ids of 0 and less. */
export type TeamPickerArgs = readonly [team: Team, save: (chosen: { talents: number[] }) => unknown];

/** What the layout "ui/common/TeamPicker" has. */
export interface TeamPickerView extends Node {
  list: List;
  listTalent: List;
  lblPower: Label;
  lblNum: Label;
  btn1: Node;
  btn2: Node;
}

/** Of the layout, and of a talent's place in it. */
const [ROOM, PLACE] = [610, 112];

export abstract class TeamPickerDialog<View extends TeamPickerView, Row extends Node> extends BaseMediator<View> {
  protected team: number[] = [];
  protected abstract readonly rules: TeamRules;
  protected abstract readonly row: new () => Row;

  /** All who are listed, in their order. */
  protected abstract candidates(): TalentInfoVO[];
  protected abstract drawRow(row: Row, talent: TalentInfoVO): unknown;
  /** Why somebody can't come; nothing if she can. */
  protected abstract refusal(talentRefId: number): string | undefined;

  /** For features that open it with what they have themselves. */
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

  /** As large as so many places can be. */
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
