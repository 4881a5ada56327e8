/**
 * Dialog about an opponent in battles for stalls (摆摊). Lists the stalls that this opponent holds now, so that the
 * player can attack them.
 */
import { eFnId } from '../../../core/defs/eFnId';
import type { Node } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { StallEmptyRowUI } from '../../../gen/ui/ui/stall/item/StallEmptyRowUI';
import { StallTeamViewUI } from '../../../gen/ui/ui/stall/StallTeamViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { KFStallEnemyVO } from '../../../model/stall/KFStallEnemyVO';
import { KFStallProxy } from '../../../model/stall/KFStallProxy';
import { serverTag } from '../../../model/stall/marketNames';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { StallcounterattackItem } from './item/StallcounterattackItem';

declare global {
  interface ScreenArgs {
    /** If `isMarket` is true, lists stalls in the cross-server market, otherwise those on the player's own server. */
    StallTeamView: readonly [playerId: number, isMarket?: boolean];
  }
}

const LEAST = 1;
const MOST_HEIGHT = 726;
const GAP = 8;
const FOOT = 30;

export class StallTeamView extends BaseMediator<StallTeamViewUI> {
  static override readonly NAME = 'StallTeamView';
  static override readonly fnId = eFnId.stall;
  override readonly layout = StallTeamViewUI;

  override onInitUI() {
    void KFStallProxy.re.sendKFStallEnemyInfo(this.getArgs<'StallTeamView'>()[0]);
  }

  protected override readonly reactions: Reactions = { [CmdCode.KfStallEnemyInfo]: (reply) => this.showEnemy(reply) };

  private showEnemy(enemy: KFStallEnemyVO) {
    const { view } = this;
    const [, isMarket = false] = this.getArgs<'StallTeamView'>();
    view.viewHead.setDataById(enemy.avatar, 0);
    view.imgVip.skin = PathUtil.getHeadVip(enemy.vipLevel);
    view.lbName.text = serverTag(enemy.serverId) + enemy.playerName;
    view.lbGuild.text = enemy.guildName;
    view.lbCount.text = String(enemy.count);
    view.lbRevenge.text = '0';
    const teams = isMarket ? enemy.kuafuTeams : enemy.localTeams;
    this.stack(
      teams
        .filter(({ stallRefId }) => stallRefId > 0)
        .map((team) => {
          const row = new StallcounterattackItem();
          row.setData(team);
          return row;
        }),
    );
  }

  /** Places the list entries below each other, and fits the height of the dialog to them. */
  private stack(rows: Node[]) {
    const { view } = this;
    const { panel } = view;
    panel.destroyChildren();
    const all = [...rows];
    while (all.length < LEAST) all.push(new StallEmptyRowUI());
    let y = 0;
    for (const row of all) {
      panel.addChild(row).pos(0, y);
      y += row.height + GAP;
    }
    panel.height = Math.min(y - GAP, MOST_HEIGHT);
    view.height = panel.y + panel.height + FOOT;
  }
}
