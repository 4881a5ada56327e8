/** Tab page with the discounted packs of the token contest. */
import { GameUtil } from '../../../../core/util/GameUtil';
import type { Reactions } from '../../../../framework/Mediator';
import { ForwardListSubUI } from '../../../../gen/ui/ui/activityRank/sub/ForwardListSubUI';
import { ActivityRankProxy } from '../../../../model/forwardRank/ActivityRankProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { type ForwardSale, ForwardSaleItem } from '../item/ForwardSaleItem';
import { ForwardSub } from './ForwardSub';

export class SubSale extends ForwardSub<ForwardListSubUI> {
  static override readonly NAME = 'SubSale';
  override readonly layout = ForwardListSubUI;

  protected draw() {
    const { re } = ActivityRankProxy;
    // Joins each pack with its number of purchases. A pack without a purchase record counts as 0.
    // `map` also makes a new array, so the sort below leaves the table as it is.
    const sales = re.getSpecialBuyRef().map(
      (row): ForwardSale => ({
        row,
        bought: re.getspecialBuyInfo().find(({ refId }) => refId === row.refId)?.buyCount ?? 0,
        send: (refId) => re.sendForwardRankSpecialBuy(refId),
      }),
    );
    // Sort key: 0 for packs still on sale, 1 for packs that are sold out. The sort is stable, so
    // packs A, B, C with A sold out become B, C, A, and each group keeps the order of the table.
    const isOver = ({ row, bought }: ForwardSale) => Number(bought >= row.buyLimit);
    this.view.lbBanner.text = '特惠礼包数量有限，售完即止';
    GameUtil.setList(
      this.view.list,
      sales.sort((a, b) => isOver(a) - isOver(b)),
      ForwardSaleItem,
    );
  }

  protected override readonly reactions: Reactions = { [CmdCode.ForwardRankSpecialBuy]: () => this.redraw() };
}
