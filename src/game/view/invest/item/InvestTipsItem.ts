/** List entry that tells the player that a team in the guild war (商会争锋) was attacked or has finished its work. */
import { ItemColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdInvestLogVO } from '../../../../gen/proto/invest_pb';
import { InvestTipsItemUI } from '../../../../gen/ui/ui/invest/item/InvestTipsItemUI';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { openPlayer, tell, tellPlace } from './logRow';
import { productOf } from './perMinute';
import { showGain } from './showProduct';

/**
 * Value of `type` for a battle; other values are shown as finished work. The entry has two layouts
 * that depend on it: a battle shows the result, the lost coins and a button for the other player,
 * and finished work shows the reward. setData fills the labels of both and then relies on
 * visibility, so an entry can switch between layouts when it is filled again.
 */
const CHALLENGED = 2;

export class InvestTipsItem extends InvestTipsItemUI {
  override $varName = 'InvestTipsItem';
  private news!: CmdInvestLogVO;

  constructor() {
    super();
    // Reads the news at the time of the tap, so after a new setData the button opens the player of
    // the current entry.
    this.btnSee.on(NodeEvent.Tap, this, (event: PointerEvent) => openPlayer(this.news.otherPlayer, event));
  }

  setData(news: CmdInvestLogVO) {
    this.news = news;
    const { type, pointId, time, win, subCoin, output, otherPlayer } = news;
    const isBattle = type === CHALLENGED;
    const point = InvestRefMgr.it.getPointRef(pointId);
    const product = point && productOf(point);
    this.cell.setData(product);
    this.lblName.text = product?.itemName ?? '';
    // Without a known location there is no product, and the name is empty with the colour of order
    // 0.
    this.lblName.color = ItemColor[product?.getItemConfig()?.order ?? 0];
    this.lblTime.text = TimerUtils.format(Number(time));
    // Both images test isBattle, because win alone would show a defeat for finished work.
    this.imgWin.visible = isBattle && win;
    this.imgLose.visible = isBattle && !win;
    this.boxSub.visible = this.btnSee.visible = isBattle;
    this.boxReward.visible = !isBattle;
    this.lblSub.text = MathUtil.brief(Number(subCoin));
    // The two functions fill the placeholders in different order: tell puts the player first,
    // tellPlace the location.
    this.lblText.html = isBattle
      ? tell(win ? Lang.m182 : Lang.m183, otherPlayer, pointId)
      : tellPlace(Lang.m181, pointId);
    // If output is empty, this shows the location's product with a count of 0.
    showGain(this, pointId, output, (count) => MathUtil.brief(count));
  }
}
