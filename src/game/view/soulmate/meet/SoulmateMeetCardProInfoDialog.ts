/** Dialog that lists the bonuses of a soulmate card at each of its levels. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { Label, Node } from '../../../../engine';
import { SoulmateMeetCardProInfoDialogUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateMeetCardProInfoDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';

declare global {
  interface ScreenArgs {
    SoulmateMeetCardProInfoDialog: SoulmateCardVO;
  }
}

/**
 * Takes its rows once on opening and needs no request to the server, since the card carries the
 * data for its levels.
 */
export class SoulmateMeetCardProInfoDialog extends BaseMediator<SoulmateMeetCardProInfoDialogUI> {
  static override readonly NAME = 'SoulmateMeetCardProInfoDialog';
  override readonly layout = SoulmateMeetCardProInfoDialogUI;

  override onInitUI() {
    const card = this.getArgs<'SoulmateMeetCardProInfoDialog'>();
    // Asks for levels 1 to `maxLevel` and drops those without a row. After a gap, an index no
    // longer equals the level minus 1, so the renderer takes the level from the row itself.
    const rows = Array.from({ length: card.maxLevel }, (_, index) => card.levelRef(index + 1)).flatMap(
      (row) => row ?? [],
    );
    const { list } = this.view;
    list.renderHandler = (cell: Node, index: number) => {
      const { level, minAtk, maxAtk, minHp, maxHp } = rows[index];
      // Finds a label by its name within the entry, so the names used below must match those in
      // the layout.
      const show = (name: string, text: string) => {
        (cell.getChildByName(name) as Label).text = text;
      };
      show('level', StringUtil.format(Lang.p697, level));
      show('force', `${minAtk}-${maxAtk}`);
      show('stamina', `${minHp}-${maxHp}`);
      // Greys the levels that the card hasn't reached. At level 2, levels 1 and 2 are in colour
      // and level 3 is grey.
      cell.gray = level > card.data.level;
    };
    list.array = rows;
  }
}
