/** List of the player's teams inside the dialogs that send a team to a location in the guild war (商会争锋). */
import { EInvestSelectTeamType } from '../../../core/defs/EInvestSelectTeamType';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { SMediator } from '../../../mg/view/common/SMediator';
import { TeamChooser, teamNews } from './item/TeamChooser';

export class InvestMyTeamList1 extends SMediator {
  static override readonly NAME = 'InvestMyTeamList1';

  /** Purpose of the list, for example choosing a team to send to a location. */
  type = EInvestSelectTeamType.dispatch;
  /** ID of the location to which the team will go. */
  enemyPoint = 0;
  private readonly chooser = new TeamChooser();

  override onRegister() {
    this.view.addChild(this.chooser);
  }

  override flush() {
    this.chooser.begin(this.type, this.enemyPoint, true);
  }

  protected override readonly reactions: Reactions = {
    ...onAny(teamNews.teams, () => this.chooser.reload()),
    ...onAny(teamNews.attacks, () => this.chooser.refresh()),
  };
}
