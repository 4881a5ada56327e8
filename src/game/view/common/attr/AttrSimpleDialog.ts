/** Dialog that lists bonuses, for example those of all the player's titles. */
import type { Label, Node } from '../../../../engine';
import { AttrSimpleDialogUI } from '../../../../gen/ui/ui/common/AttrSimpleDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { AttrLine } from '../../../../model/player/titleBonuses';
import { lineValue } from './lineValue';

/**
 * Fills a list from the lines passed as the screen's argument, then shrinks list and dialog alike
 * to fit them. A missing argument counts as no lines.
 */
type Row = Node & { lblName: Label; lblValue: Label };

const ROW = 56;

declare global {
  interface ScreenArgs {
    AttrSimpleDialog: AttrLine[] | null | undefined;
  }
}

export class AttrSimpleDialog extends BaseMediator<AttrSimpleDialogUI> {
  static override readonly NAME = 'AttrSimpleDialog';
  override readonly layout = AttrSimpleDialogUI;

  override onInitUI() {
    const lines = this.getArgs<'AttrSimpleDialog'>() ?? [];
    const { listProp } = this.view;
    listProp.renderHandler = ({ lblName, lblValue }: Row, index: number) => {
      lblName.text = lines[index].name;
      lblValue.text = `+${lineValue(lines[index])}`;
    };
    listProp.array = lines;
    // Never positive, so a long list keeps its height. With a list height of 400 and a `spaceY` of
    // 4, three lines need 180 and give -220, while ten need 600 and give 0.
    const more = Math.min(listProp.height, lines.length * (ROW + listProp.spaceY)) - listProp.height;
    listProp.height += more;
    this.view.height += more;
  }
}
