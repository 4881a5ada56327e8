/** What has happened to her teams since she last looked at the map. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import type { CmdInvestLogVO } from '../../../gen/proto/invest_pb';
import { InvestTipsUI } from '../../../gen/ui/ui/invest/InvestTipsUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestTipsItem } from './item/InvestTipsItem';

declare global {
  interface ScreenArgs {
    /** Teams that were challenged or have come home. */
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
