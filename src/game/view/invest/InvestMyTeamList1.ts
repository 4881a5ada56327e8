/** Her teams within the dialogs that send one out: `type` and `enemyPoint` say what for. */
import { EInvestSelectTeamType } from '../../../core/defs/EInvestSelectTeamType';
import type { Notification } from '../../../framework/Notification';
import { SMediator } from '../../../mg/view/common/SMediator';
import { TeamChooser, teamNews } from './item/TeamChooser';

export class InvestMyTeamList1 extends SMediator {
  static override readonly NAME = 'InvestMyTeamList1';

  type = EInvestSelectTeamType.dispatch;
  enemyPoint = 0;
  private readonly chooser = new TeamChooser();

  override onRegister() {
    this.view.addChild(this.chooser);
  }

  override flush() {
    this.chooser.begin(this.type, this.enemyPoint, true);
  }

  override listNotificationInterests() {
    return [...teamNews.teams, ...teamNews.attacks];
  }

  override handleNotification(notification: Notification) {
    if (teamNews.attacks.includes(notification.getName())) this.chooser.refresh();
    else this.chooser.reload();
  }
}
