/** What the points of a consumption rank are exchanged for. */
import { Second } from '../../../core/defs/Constants';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { timer } from '../../../engine';
import { LimitTimeConsumeExchangeDialogUI } from '../../../gen/ui/ui/limitTimeConsume/LimitTimeConsumeExchangeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { type ConsumeRank, untilText } from './ConsumeRank';
import { ConsumeGoodsItem } from './item/ConsumeGoodsItem';

export abstract class ConsumeExchangeDialog extends BaseMediator<LimitTimeConsumeExchangeDialogUI> {
  override readonly layout = LimitTimeConsumeExchangeDialogUI;
  override readonly opensAnew = true;
  protected abstract get rank(): ConsumeRank;

  override onInitUI() {
    timer.loop(Second, this, this.count);
    this.count();
    this.draw();
  }

  private count() {
    this.view.lbTime.text = `剩余 ${untilText(this.rank.exchangeEnd)}`;
  }

  private draw() {
    this.view.lbPoints.text = `${Lang.p19}: ${this.rank.points}`;
    GameUtil.setList(this.view.list, this.rank.exchanges, ConsumeGoodsItem);
  }

  override listNotificationInterests() {
    return [this.rank.news.exchange, CmdCode.ItemBc];
  }

  override handleNotification() {
    this.draw();
  }
}
