/** Dialog where players change and disband their teams for the guild war (商会争锋). */
import type { EInvestSelectTeamType } from '../../../core/defs/EInvestSelectTeamType';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { InvestMyTeamListUI } from '../../../gen/ui/ui/invest/InvestMyTeamListUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import { endAfter } from '../common/endAfter';
import { teamNews } from './item/TeamChooser';

declare global {
  interface ScreenArgs {
    /**
     * Purpose of the list, and the ID of the location to which the player sends a team. Null if they only manage teams.
     */
    InvestMyTeamList: readonly [EInvestSelectTeamType, number | null];
  }
}

const HEIGHT = 980;
const ROW = 154;

export class InvestMyTeamList extends BaseMediator<InvestMyTeamListUI> {
  static override readonly NAME = 'InvestMyTeamList';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestMyTeamListUI;

  override onInitUI() {
    const [type, enemyPoint] = this.getArgs<'InvestMyTeamList'>();
    this.view.chooser.begin(type, enemyPoint ?? 0);
    this.count();
  }

  private count() {
    const count = InvestProxy.re.getInvestInfoVO()?.getTeamCount() ?? 0;
    const { view } = this;
    endAfter(view, view.chooser.list, view.chooser.list.length * ROW, HEIGHT);
    view.lblTeam.text = `${count}/${InvestRefMgr.it.getConfig().teamCount}`;
  }

  protected override readonly reactions: Reactions = {
    [NotifyName.InvestSelectTeam]: () => this.destroy(),
    ...onAny(teamNews.teams, () => {
      this.view.chooser.reload();
      this.count();
    }),
    ...onAny(teamNews.attacks, () => this.view.chooser.refresh()),
  };
}
