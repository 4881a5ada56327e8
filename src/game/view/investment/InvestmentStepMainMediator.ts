/** Screen for developing a product. On one tab the player pays for it, the other tab lists finished products. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { CmdInvestmentInjectionRspMsg } from '../../../gen/proto/investment_pb';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InvestmentHost, sales } from './InvestmentHost';
import { SubProduct1 } from './sub/SubProduct1';
import { SubStep } from './sub/SubStep';

/** How far above the middle of the screen the animation of earned silver starts, in layout pixels. */
const ABOVE = 30;

/**
 * The base class fills the bar with coins and silver. This class adds the two tabs and handles the
 * replies to a payment and to the end of the project.
 */
export class InvestmentStepMainMediator extends InvestmentHost {
  static override readonly NAME = 'InvestmentStepMainMediator';

  override addTabItems() {
    // The labels are split at the comma and follow the order of `getSubNameList`. Finished
    // products have to stay second, because `InvestmentHost` puts its badge on the tab with index
    // 1.
    this.view.tab.labels = '注 资,成 品';
  }

  override getSubNameList() {
    return [SubStep, SubProduct1];
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid79, () => this.getSubMediator<SubStep>(0)?.getBtnInvest() ?? null);
  }

  protected override readonly reactions: Reactions = {
    ...onAny(sales, (sale) => this.celebrate(sale)),
    [CmdCode.InvestmentInjection]: (reply) => this.flySilver(reply),
    [CmdCode.InvestmentEnd]: () => {
      // `InvestmentMainView` uses the same jump to get to the payment screen, so the target
      // depends on whether a project is under way.
      this.destroy();
      GetWayMgr.it.pushMediatorOfId(eGetWay.investor);
    },
  };

  private flySilver({ reward }: CmdInvestmentInjectionRspMsg) {
    const silver = reward.find(({ itemRefId }) => itemRefId === eItem.GOLD);
    if (!silver) return;
    const { viewRes2 } = this.view;
    const { width, height } = LayerMgr.it.container;
    // In a container of 640 by 1136, the silver starts at (320, 538).
    const start = { x: width / 2, y: height / 2 - ABOVE };
    // Aims 30 pixels to the left of the middle of `viewRes2`, which shows the silver. At a width
    // of 200, that is x = 70 inside it.
    const target = GameUtil.localToGlobal(viewRes2, viewRes2.width / 2 - ABOVE, viewRes2.height / 2);
    GameUtil.customItemCountFlyEffect(eItem.GOLD, Number(silver.count), start, target);
  }
}
