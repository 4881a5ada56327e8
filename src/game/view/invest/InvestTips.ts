/** Dialog that tells the player what has happened to their teams in the guild war (商会争锋) since the last visit. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import type { CmdInvestLogVO } from '../../../gen/proto/invest_pb';
import { InvestTipsUI } from '../../../gen/ui/ui/invest/InvestTipsUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestTipsItem } from './item/InvestTipsItem';

declare global {
  interface ScreenArgs {
    /** Log entries of teams that were attacked or have returned. */
    InvestTips: readonly CmdInvestLogVO[];
  }
}

export class InvestTips extends BaseMediator<InvestTipsUI> {
  static override readonly NAME = 'InvestTips';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestTipsUI;
  override readonly linesUp = true;

  override onInitUI() {
    GameUtil.setList(this.view.list, this.getArgs<'InvestTips'>(), InvestTipsItem);
    void InvestProxy.re.sendInvestRead();
  }
}
