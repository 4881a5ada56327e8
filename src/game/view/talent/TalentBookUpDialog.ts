/**
 * Dialog that activates or upgrades a talent's (staff member's) entry in the talent book (图鉴). This raises the
 * attributes of all talents.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import { TalentBookUpDialogUI } from '../../../gen/ui/ui/talent/TalentBookUpDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CurrShowVO } from '../../../model/talent/CurrShowVO';
import { TalentBookVO } from '../../../model/talent/TalentBookVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { dressButton } from '../common/dressButton';
import { bookValues } from './bookValues';
import { TalentFurtherItemNew } from './item/TalentFurtherItemNew';

declare global {
  interface ScreenArgs {
    TalentBookUpDialog: readonly [entry: TalentBookVO];
  }
}

export class TalentBookUpDialog extends BaseMediator<TalentBookUpDialogUI> {
  static override readonly NAME = 'TalentBookUpDialog';
  static override readonly fnId = eFnId.talentBook;
  override readonly layout = TalentBookUpDialogUI;

  override onInitUI() {
    const { view } = this;
    const [entry] = this.getArgs<'TalentBookUpDialog'>();
    // The preview is a separate TalentBookVO for the same talent, one level higher, so the opened
    // entry keeps its own level. With bookLevel 2 the second card, the attribute lines and lbUp
    // all work from level 3.
    const next = Object.assign(new TalentBookVO(entry.getTalentRef()), { bookLevel: entry.bookLevel + 1 });
    for (const [card, { talentRefId, bookLevel }] of [
      [view.viewNow, entry],
      [view.viewNext, next],
    ] as const) {
      TalentUtil.setDefaultBase(card, talentRefId);
      // A level below zero is drawn as zero stars: an entry at -1 gives 0 stars on both cards,
      // because the preview is then at level 0.
      card.setStars(Math.max(0, bookLevel));
    }
    view.viewNow.gray = entry.isGary();
    view.lbName.text = entry.getTalentRef().name;
    view.lbName.color = GameUtil.getOrderColor(entry.getOrder());
    this.showValues(entry, next);
    this.showButton(entry);
    view.lbUp.visible = !entry.isGary();
    view.lbUp.text = StringUtil.format(Lang.p771, next.bookLevel);
  }

  private showValues(entry: TalentBookVO, next: TalentBookVO) {
    const [now, then] = [bookValues(entry), bookValues(next)];
    // Old and new values are paired by index, so bookValues has to return the same attributes in
    // the same order for both levels. A shorter second list would make then[index] undefined and
    // throw here.
    const lines = now.map(({ name, value }, index) => new CurrShowVO(value, then[index].value, '', name));
    const { listAttr } = this.view;
    listAttr.itemRender = TalentFurtherItemNew;
    listAttr.renderHandler = (cell: TalentFurtherItemNew, index: number) => cell.setData2(lines[index]);
    listAttr.array = lines;
  }

  private showButton(entry: TalentBookVO) {
    const { btnUp } = this.view;
    const canAct = entry.isCanActive() || entry.isCanLevelUp();
    dressButton(btnUp, canAct ? 'main' : 'off');
    btnUp.disabled = !canAct;
    // Activation is tested before upgrading, so it decides the label if both are possible. A grey
    // entry that can't be activated yet gets no label here and keeps the one from the layout.
    if (entry.isCanActive()) btnUp.label = Lang.p769;
    else if (!entry.isGary()) btnUp.label = Lang.p770;
    // Activating and upgrading send the same request, with just the talent's id. The dialog closes
    // at once without waiting for the reply, so nothing here has to redraw for the new level.
    btnUp.on(NodeEvent.Tap, this, () => {
      TalentProxy.re.sendTalentBookLevelUp(entry.talentRefId);
      this.destroy();
    });
  }
}
