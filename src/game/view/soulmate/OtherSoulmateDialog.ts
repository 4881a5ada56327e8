/**
 * Screen that shows how close another player is to the soulmates (知己), characters whose affection players win. Opens
 * from that player's manor.
 */
import { SoulmateDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { cardsOf, drawCard } from './soulmateCards';
import { soulmateIds } from './soulmateIds';

/**
 * Draws the soulmate cards from summaries that the opener passes in, and sends no request of its
 * own. It borrows the layout of the player's own soulmate screen, so it first hides the parts for
 * chance meetings and the item counters. Cards and ids are matched by position in `soulmateIds`.
 */
interface Summary {
  soulmateRefId: number;
  intimacyLevel: number;
  intimacy: number | bigint;
}

declare global {
  interface ScreenArgs {
    OtherSoulmateDialog: readonly Summary[];
  }
}

export class OtherSoulmateDialog extends BaseMediator<SoulmateDialogUI> {
  static override readonly NAME = 'OtherSoulmateDialog';
  override readonly layout = SoulmateDialogUI;

  override onInitUI() {
    const { view } = this;
    for (const part of [view.boxMain, view.res1, view.res2]) part.visible = false;
    const summaries = this.getArgs<'OtherSoulmateDialog'>();
    cardsOf(view).forEach((card, index) => {
      const known = summaries.find(({ soulmateRefId }) => soulmateRefId === soulmateIds[index]);
      // Without a summary, `known` is undefined and is passed on as such, as for a soulmate not
      // yet met. `Number` is needed because the intimacy may arrive as a bigint.
      drawCard(card, soulmateIds[index], known && { level: known.intimacyLevel, intimacy: Number(known.intimacy) });
    });
  }
}
