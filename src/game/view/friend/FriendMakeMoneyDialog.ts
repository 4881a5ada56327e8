/** Dialog that shows how many coins another player's shops earn. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import type { Reactions } from '../../../framework/Mediator';
import { BuildingMakeMoneyDialogUI } from '../../../gen/ui/ui/building/BuildingMakeMoneyDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { FriendMakeMoneyItem } from './item/FriendMakeMoneyItem';

/**
 * Asks for another player's shop data as soon as the dialog opens, and fills the view only when
 * the reply arrives. The reply alone supplies the total income, the identity percentage and the
 * shop rows; the arguments just say whose data to request.
 */
declare global {
  interface ScreenArgs {
    FriendMakeMoneyDialog: readonly [playerId: number, serverId?: number];
  }
}

export class FriendMakeMoneyDialog extends BaseMediator<BuildingMakeMoneyDialogUI> {
  static override readonly NAME = 'FriendMakeMoneyDialog';
  override readonly layout = BuildingMakeMoneyDialogUI;

  override onInitUI() {
    const [playerId, serverId] = this.getArgs<'FriendMakeMoneyDialog'>();
    FriendProxy.re.sendOtherBuildInfo(playerId, serverId);
  }

  protected override readonly reactions: Reactions = { [CmdCode.OtherBuildInfo]: (reply) => this.showShops(reply) };

  private showShops(shops: NewsBodies[typeof CmdCode.OtherBuildInfo]) {
    // An identity id without a config row counts as 0, so the label then reads 0%. The effect is
    // in hundredths of a percent: 1250 is shown as 12.5%.
    const identity = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(shops.identityRefId)?.effect ?? 0;
    const { view } = this;
    view.labTotal.text = `${MathUtil.brief(shops.makeMoneySpeed)}/${Lang.p159}`;
    view.labIdentity.text = `${identity / 100}%`;
    // Pairs each shop with the whole reply, so that an item can also use values that belong to the
    // player and not to one shop.
    const rows = shops.industry.map((shop) => ({ shops: shops, shop }));
    GameUtil.setList(view.listBuilding, rows, FriendMakeMoneyItem);
  }
}
