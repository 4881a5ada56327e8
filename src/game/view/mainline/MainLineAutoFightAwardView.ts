/**
 * Dialog shown after automatic play (超级加速) of the story has stopped, with the reason and the rewards. The player can
 * continue automatic play from here.
 */
import { eItem } from '../../../core/defs/eItem';
import { MainlineAutoFightState as State } from '../../../core/defs/MainlineAutoFightState';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import { MainLineAutoFightAwardViewUI } from '../../../gen/ui/ui/mainline/MainLineAutoFightAwardViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { listGoods } from '../item/item/listGoods';

/**
 * Takes the rewards and the reason for the stop from `MainLineAutoFightMgr`, and fills the dialog
 * once when it opens. The state decides both the text and the buttons. `goOn` closes the dialog
 * first and then either resumes the story or shows where to get the missing item. `finalClose`
 * empties the manager's list, which the dialog shares and doesn't copy.
 */
const COLUMNS = 3;
/** Height of a row of rewards, and the most by which the dialog grows, in layout pixels. */
const [ROW, MOST] = [138, 199];
/**
 * States that are missing here get an empty reason in `onInitUI`. `State.Level` doesn't need one,
 * because it has a sentence of its own.
 */
const reasons: Partial<Record<State, string>> = {
  [State.Fail]: Lang.c43,
  [State.MoneyNotEnough]: Lang.c42,
  [State.Guide]: Lang.c41,
  [State.Interrupted]: Lang.p523,
};
const red = (text: string) => `<font color="#ee423f">${text}</font>`;

export class MainLineAutoFightAwardView extends BaseMediator<MainLineAutoFightAwardViewUI> {
  static override readonly NAME = 'MainLineAutoFightAwardView';
  override readonly layout = MainLineAutoFightAwardViewUI;

  override onInitUI() {
    const { view } = this;
    const { awardList, autoState } = MainLineAutoFightMgr.it;
    // Without rewards the dialog closes before any button gets its handler.
    if (!awardList.length) return this.destroy();
    const needsLevel = autoState === State.Level;
    const level = StringUtil.format(Lang.c127, MainlineProxy.re.chapterUnlock().ref?.identityId ?? 0);
    view.lbTips.html = needsLevel
      ? StringUtil.format(Lang.c128, red(level))
      : StringUtil.format(Lang.c62, red(reasons[autoState] ?? ''));
    view.btnOK.label = needsLevel ? Lang.c130 : Lang.c129;
    // After a stop for the guide there is one button, which only closes the dialog. It replaces
    // the pair for continuing and cancelling.
    view.btnConfirm.visible = autoState === State.Guide;
    view.btnOK.visible = view.btnCancel.visible = !view.btnConfirm.visible;
    // The layout's own height already holds the first row. 4 rewards make 2 rows and add 138
    // pixels; 7 rewards make 3 rows, which would add 276, so the limit of 199 applies.
    const more = Math.min((Math.ceil(awardList.length / COLUMNS) - 1) * ROW, MOST);
    view.height += more;
    view.list.height += more;
    listGoods(view.list, awardList);
    GameUtil.setListItemMiddle(view.list, awardList.length, COLUMNS);
    view.btnOK.on(NodeEvent.Tap, this, this.goOn);
    for (const button of [view.btnCancel, view.btnConfirm]) button.on(NodeEvent.Tap, this, this.destroy);
  }

  private goOn() {
    const auto = MainLineAutoFightMgr.it;
    const needsLevel = auto.autoState === State.Level;
    this.destroy();
    // A missing level can't be solved by continuing, so automatic play stays stopped and the
    // player sees the ways to get the item.
    if (needsLevel) {
      UIHelper.showItemGetWay(new ItemVO(eItem.RENOWN, ItemUtils.getResItemNum(eItem.RENOWN)));
      return;
    }
    // The state changes only while automatic play is still switched on and no guide is running.
    // The step forward below has separate conditions, and the tip appears in either case.
    if (auto.autoFight && !auto.isGuide) auto.autoState = State.OnGoing;
    if (!auto.inDressView && auto.inMainLineView) auto.doForward();
    UIHelper.showTips(Lang.c63);
  }

  override finalClose() {
    MainLineAutoFightMgr.it.clearAwardList();
  }
}
