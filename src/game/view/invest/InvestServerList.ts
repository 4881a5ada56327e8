/** The servers that play together: in the chat, an audition, the race for the spokesman, or the war of the guilds. */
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
    /** Who asks: a screen or a feature with servers of its own. Without a name it is the war. */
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

/** A screen without a group of its own means the servers that chat together. */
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
