/**
 * Screen with the fortune teller's prediction for today (祈福运势) and the extra rewards that come with it. A button shows
 * a verse instead.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { HtmlUtil } from '../../../core/util/HtmlUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { NodeEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { BlessLotteryResultViewUI } from '../../../gen/ui/ui/blessLottery/BlessLotteryResultViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BlessLotteryMgr } from '../../../model/blessLottery/BlessLotteryMgr';
import { BlessLotteryProxy } from '../../../model/blessLottery/BlessLotteryProxy';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { showGainTips } from '../../../model/item/showGains';
import { LwLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';

/**
 * Draws the prediction held by `BlessLotteryMgr` on two faces, of which `turn` shows one at a
 * time. On opening, it draws what the manager already has and then requests the current data, and
 * the `BlessLotteryInfo` message makes `show` run again. `show` fills in the prediction and leaves
 * the rewards to `showBlessing`. Closing has an effect too: it may show the gains, and it saves
 * the time for the daily check.
 */
const LEFT = '#6dbf6b';
const picture = (name: string) => `ui/blessLottery/${name}.png`;

export class BlessLotteryResultView extends BaseMediator<BlessLotteryResultViewUI> {
  static override readonly NAME = 'BlessLotteryResultView';
  static override readonly fnId = eFnId.blessLottery;
  override readonly layout = BlessLotteryResultViewUI;

  private isVerse = false;

  override onInitUI() {
    this.view.btnFace.on(NodeEvent.Tap, this, () => this.turn(!this.isVerse));
    // Sets the visible box and the picture on the button to match `isVerse` before anything is
    // drawn.
    this.turn(false);
    this.show();
    BlessLotteryProxy.re.sendBlessLotteryInfo();
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.BlessLotteryInfo], () => this.show());

  private turn(isVerse: boolean) {
    const { boxAward, boxLottery, imgFace } = this.view;
    this.isVerse = isVerse;
    boxAward.visible = !isVerse;
    boxLottery.visible = isVerse;
    imgFace.skin = picture(isVerse ? 'qfys_txt_06' : 'qfys_txt_07');
  }

  private show() {
    const { view } = this;
    const { lotteryRefId } = BlessLotteryMgr.it;
    const fortune = BlessLotteryMgr.it.getBlessLotteryRef(lotteryRefId);
    // This check runs for each `BlessLotteryInfo` message as well as on opening, so the screen
    // also closes if a later message leaves an ID that has no row.
    if (!fortune) {
      LwLog.debug(`BlessLotteryRef has no data row ${lotteryRefId}`);
      // Closes the screen a moment later, because it may still be opening.
      return this.autoClose(0);
    }
    const { monthCn, dayCn } = TimerUtils.curLunar;
    // The result type is part of the file name: type 3 gives 'ui/blessLottery/qfys_txt_03.png'.
    view.imgLuck.skin = picture(`qfys_txt_0${fortune.resultType}`);
    view.lblLeft.text = monthCn + dayCn;
    view.lblMin.text = fortune.typeName;
    view.lblRight.text = fortune.title;
    view.lblDesc.text = fortune.name;
    view.lblLotteryDesc.text = fortune.desc;
    this.showBlessing();
  }

  private showBlessing() {
    const { listReward, lblBuff, lblBuffDesc, lblLeftTimes } = this.view;
    const { buffRefId, buffType, dayTimes, rewards } = BlessLotteryMgr.it;
    const blessing = BlessLotteryMgr.it.getBlessLotteryBuffRef(buffRefId, buffType);
    // Without a row for the blessing, the reward list, the name and the remaining times are hidden
    // together and the description is emptied. The prediction itself stays on the screen.
    listReward.visible = lblBuff.visible = lblLeftTimes.visible = !!blessing;
    if (!blessing) {
      lblBuffDesc.text = '';
      LwLog.debug(`BlessLotteryBuffRef has no data row ${buffRefId} with buffType ${buffType}`);
      return;
    }
    listGoods(listReward, rewards);
    lblBuff.text = Lang.c73 + blessing.name;
    ToolHtmlText.setHtml(lblBuffDesc, StringUtil.format(blessing.desc, blessing.dayTimes));
    // Shows how many rewards are left of the daily limit: with a limit of 5 and 2 used, '3/5'.
    // `Math.max` keeps the number at 0 if the count goes past the limit.
    const left = `${Math.max(0, blessing.dayTimes - dayTimes)}/${blessing.dayTimes}`;
    ToolHtmlText.setHtml(lblLeftTimes, StringUtil.format(Lang.c70, HtmlUtil.color(left, LEFT)));
  }

  /**
   * When the player closes this screen for the first time each day, shows the rewards that came with the prediction.
   */
  override onClose() {
    const { re } = CommonProxy;
    // Without a prediction, nothing is shown or saved, so closing the screen then doesn't use up
    // the first time of the day.
    if (BlessLotteryMgr.it.lotteryRefId) {
      // Must be asked before the next line saves the current server time under the same name, or
      // this closing would no longer count as the first one today. The time is saved on later
      // closings as well.
      if (re.getIsDayFirst(CommonName.BlessLottery)) showGainTips(BlessLotteryMgr.it.rewards);
      re.sendPlayerAppendInfoSave(CommonName.BlessLottery, String(TimerUtils.serverTime));
    }
    super.onClose();
  }
}
