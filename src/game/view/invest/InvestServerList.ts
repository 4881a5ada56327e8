/** Dialog that lists the servers that play together in a feature, for example in the guild war (商会争锋) or the chat. */
import type { Label, Node } from '../../../engine';
import { InvestServerListUI } from '../../../gen/ui/ui/invest/InvestServerListUI';
import { AccountManager } from '../../../login/account/AccountManager';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { CmdRemoteFunction } from '../../../runtime/net/protocol/enums';
import { RemoteProxy } from '../../../runtime/net/RemoteProxy';

declare global {
  interface ScreenArgs {
    /**
     * Name of the screen or feature for which the dialog lists the participating servers. Undefined for the guild war.
     */
    InvestServerList: string | undefined;
  }
}

interface Group {
  getServerNames(): string[];
}

const groups: Record<string, () => Group | null | undefined> = {
  BuildingNewStarAuditionView: () => BuildingStarNewProxy.re.getBuildingNewStarMainVO(),
  spokesman: () => SpokesmanProxy.re.infoVO,
  war: () => InvestProxy.re.getInvestInfoVO(),
};

/**
 * Returns the names of the servers whose players meet in the feature `opener`. If the feature isn't in `groups`,
 * returns the servers that share a chat.
 */
function serversOf(opener: string) {
  if (!groups[opener]) return RemoteProxy.re.getGroupServerNames(CmdRemoteFunction.KuaFuChat);
  return groups[opener]()?.getServerNames() ?? [];
}

export class InvestServerList extends BaseMediator<InvestServerListUI> {
  static override readonly NAME = 'InvestServerList';
  override readonly layout = InvestServerListUI;

  override onInitUI() {
    const { listServer } = this.view;
    const own = AccountManager.ins().getLoginServer()?.name;
    listServer.renderHandler = (cell: Node, index: number) => {
      const name: string = listServer.array[index];
      (cell.findByName('lbName') as Label).text = name;
      (cell.findByName('lbOwn') as Label).visible = name === own;
    };
    listServer.array = serversOf(this.getArgs<'InvestServerList'>() ?? 'war');
  }
}
