/** Dialog that lists the player's teams at locations of the guild war (商会争锋). */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { InvestMyInvestUI } from '../../../gen/ui/ui/invest/InvestMyInvestUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { endAfter } from '../common/endAfter';
import { InvestMyInvestItem } from './item/InvestMyInvestItem';

/**
 * Lists the locations held by the current player, taken from the information in the client. The
 * dialog draws once on opening, requests the player's own locations, and draws again when a team
 * is withdrawn or a location changes. Each drawing sets the count, the rows, the size and the hint
 * for an empty list together, so they agree.
 */
const HEIGHT = 1040;
/**
 * Height that one row adds to the list. Three teams need 732, while five need 1220, which is more
 * than the limit above.
 */
const ROW = 244;

export class InvestMyInvest extends BaseMediator<InvestMyInvestUI> {
  static override readonly NAME = 'InvestMyInvest';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestMyInvestUI;

  override onInitUI() {
    this.draw();
    void InvestProxy.re.sendInvestOwnPoints();
  }

  private draw() {
    const { list, lblTeam } = this.view;
    const points = InvestProxy.re.getPointInfoVOByPlayerId(GlobalData.player.playerId);
    lblTeam.text = StringUtil.format(Lang.m165, points.length);
    GameUtil.setList(list, points, InvestMyInvestItem);
    endAfter(this.view, list, points.length * ROW, HEIGHT);
    EmptyTip.checkTip(!points.length, Lang.m167, list);
  }

  protected override readonly reactions: Reactions = {
    // The dialog closes as soon as a location is to be shown, so that it does not cover the map.
    [NotifyName.InvestCityLocation]: () => this.destroy(),
    ...drawsAt([CmdCode.InvestEvacuation, CmdCode.InvestPointBc], () => this.draw()),
  };
}
