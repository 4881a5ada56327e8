/** Dialog that lists all players who have held the title of spokesman (代言人), the first one at the top. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { hearTaps } from '../../../core/util/listBinding';
import type { CmdSpokesmanPlayer } from '../../../gen/proto/spokesman_pb';
import { SpokesmanPreViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanPreViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { SpokesmanPreItem } from './item/SpokesmanPreItem';

/**
 * Lists the terms in order of time. A tap sends the chosen term's number and player as a
 * SpokesmanCountRefresh notification, to which SpokesmanCountView reacts, and then closes the
 * dialog.
 */
declare global {
  interface NewsBodies {
    [NotifyName.SpokesmanCountRefresh]: [term: number, player: CmdSpokesmanPlayer | undefined];
  }
}

export class SpokesmanPreView extends BaseMediator<SpokesmanPreViewUI> {
  static override readonly NAME = 'SpokesmanPreView';
  override readonly layout = SpokesmanPreViewUI;

  override onInitUI() {
    const { list } = this.view;
    // The position in this order gives the term number: the third-earliest entry has index 2 and
    // is term 3. The row label and the notification both rely on it, so they must use the same
    // sorted array.
    const terms = [...SpokesmanProxy.re.historyVOs.values()].sort((a, b) => a.time - b.time);
    list.itemRender = SpokesmanPreItem;
    list.renderHandler = (cell: SpokesmanPreItem, index: number) => cell.setData(terms[index], index + 1);
    hearTaps(list, (index) => {
      // Ignores a tap on an index without an entry, and the dialog stays open.
      if (!terms[index]) return;
      this.sendNotification(NotifyName.SpokesmanCountRefresh, [index + 1, terms[index].playerInfo]);
      this.destroy();
    });
    list.array = terms;
  }
}
