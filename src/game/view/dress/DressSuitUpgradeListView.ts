/** Screen that lists the player's suits for upgrades. Suits that can be upgraded now come first. */
import type { ClothingSuitRef } from '../../../core/config/ClothingSuitRefMgr';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Compare } from '../../../core/util/Compare';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { DressSuitUpgradeListViewUI } from '../../../gen/ui/ui/dress/DressSuitUpgradeListViewUI';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressSuitUtil } from '../../../model/dress/DressSuitUtil';
import { SuitProxy } from '../../../model/dress/SuitProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SuitListBase } from './sub/SuitListBase';

/**
 * Lists the player's suits, or those found by a search, in one fixed order. Suits for which hasRP1
 * holds come first, then more stars, then the higher level, and the lower ID settles ties: of two
 * suits with 5 stars, level 7 comes before level 3. rebuild sorts and fills the list, both at the
 * opening and after each notification.
 */
const inOrder = Compare.start((suit: ClothingSuitRef) => (DressSuitUtil.hasRP1(suit) ? -1 : 1))
  .then(({ star }) => -star)
  .then(({ refId }) => -SuitProxy.re.getInfo(refId).level)
  .then(({ refId }) => refId)
  .end();

export class DressSuitUpgradeListView extends SuitListBase<DressSuitUpgradeListViewUI> {
  static override readonly NAME = 'DressSuitUpgradeListView';
  override readonly layout = DressSuitUpgradeListViewUI;

  protected get suits() {
    return DressProxy.re.getMySuit();
  }

  protected get underSearch() {
    return this.view.lbTip;
  }

  override onInitUI() {
    this.bind();
    this.view.btnList.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfId(eGetWay.Dress_Suit, DressSuitUpgradeListView.NAME, event),
    );
    this.rebuild();
  }

  protected rebuild() {
    // Sorts a copy, because sort works in place and would otherwise reorder the array of the proxy
    // or of the search.
    const suits = [...(this.found ?? this.suits)].sort(inOrder);
    this.showRows(suits, true);
    // Passes the condition each time, so that the tip can also go away once there are suits. A
    // search without results counts as empty too.
    EmptyTip.checkTip(!suits.length, '集齐一套服饰，便可在此培养', this.view.list);
  }

  /**
   * The level is one of the sort keys, so redrawing the cells wouldn't be enough: the suits would
   * keep their old places.
   */
  protected override readonly reactions = onAny(
    [CmdCode.SuitLevelUp, CmdCode.SuitStageUp, CmdCode.SuitLevelInfo, CmdCode.ClothingSuitReward, CmdCode.ItemBc],
    () => this.rebuild(),
  );
}
