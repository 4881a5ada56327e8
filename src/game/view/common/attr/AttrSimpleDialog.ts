/** Lists what bonuses come to. */
import { MathUtil } from '../../../../core/util/MathUtil';
import type { Label, Node } from '../../../../engine';
import { AttrSimpleDialogUI } from '../../../../gen/ui/ui/common/AttrSimpleDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { AttrLine } from '../../../../model/player/titleBonuses';

type Row = Node & { lblName: Label; lblValue: Label };

const WHOLE = 10_000;
const ROW = 56;

declare global {
  interface ScreenArgs {
    AttrSimpleDialog: AttrLine[] | null | undefined;
  }
}

export class AttrSimpleDialog extends BaseMediator<AttrSimpleDialogUI> {
  static override readonly NAME = 'AttrSimpleDialog';

  override init() {
    this.toDialog();
    this.setViewComponent(new AttrSimpleDialogUI());
  }

  override onInitUI() {
    const lines = this.getArgs<AttrLine[] | null>() ?? [];
    const { listProp } = this.view;
    listProp.renderHandler = ({ lblName, lblValue }: Row, index: number) => {
      lblName.text = lines[index].name;
      lblValue.text = `+${valueText(lines[index])}`;
    };
    listProp.array = lines;
    const more = Math.min(listProp.height, lines.length * (ROW + listProp.spaceY)) - listProp.height;
    listProp.height += more;
    this.view.height += more;
  }
}

function valueText({ value, percent }: AttrLine) {
  if (!percent) return String(value);
  // The formatter takes whole numbers for percentages already.
  return value % WHOLE ? MathUtil.toShortPercent(value / WHOLE) : `${(value / WHOLE) * 100}%`;
}
