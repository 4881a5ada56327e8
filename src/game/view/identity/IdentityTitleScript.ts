/** Tab page of the player profile with all titles (称号). The player chooses one to show beside their name. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { IdentityTitleScriptUI } from '../../../gen/ui/ui/identity/IdentityTitleScriptUI';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { type DesignationRef, DesignationRefMgr } from '../../../model/player/DesignationRefMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';
import { IdentityNewTitleItem } from './item/IdentityNewTitleItem';
import { tellTitle } from './titleTexts';

/**
 * Sorts all titles by how much they matter to the player and gives a single button the action that
 * fits the selected one. `flush` fills `rows` and the list in the same order, so the list's
 * selected index also finds the title in `rows`. `showSelected` and `use` both ask `useOf`, so the
 * button's label and its tap follow the same rule. The action isn't stored but worked out from the
 * player's current data each time.
 */
const { designation } = CmdPlayerPersonalityType;

enum Use {
  Activate = 1,
  TakeOff,
  Wear,
  Seek,
  Manage,
}

const looks = {
  [Use.Activate]: ['main', 'p625'],
  [Use.TakeOff]: ['on', 'p626'],
  [Use.Wear]: ['main', 'p627'],
  [Use.Seek]: ['way', 'p773'],
  [Use.Manage]: ['main', 'p1009'],
} as const;

export class IdentityTitleScript extends IdentityTitleScriptUI {
  static readonly NAME = 'IdentityTitleScript';
  override $varName = IdentityTitleScript.NAME;

  private rows: DesignationRef[] = [];

  constructor() {
    super();
    this.btnUse.on(NodeEvent.Tap, this, this.use);
    opens(this.btnAttr, 'AttrSimpleDialog', () => PlayerProxy.re.getAllTitleAttr());
  }

  flush() {
    const { titleId } = GlobalData.player;
    const titles = PlayerProxy.re;
    // A lower rank comes first: the worn title, then new ones, then others the player has, then
    // the rest. Within a rank, `sort` decides.
    const rankOf = ({ designationRefId: id }: DesignationRef) =>
      id === titleId ? 0 : titles.isNewTitleById(id) ? 1 : titles.hasDesignation(id) ? 2 : 3;
    this.rows = DesignationRefMgr.it.getAllRef().sort((a, b) => rankOf(a) - rankOf(b) || a.sort - b.sort);
    const { selectedIndex } = this.list;
    GameUtil.setSelectableList(this.list, this.rows, IdentityNewTitleItem, () => this.showSelected());
    // Keeps the selected position, not the title, which may have moved in the new order. With no
    // selection, -1 becomes 0 and the first row is selected.
    this.list.selectedIndex = Math.max(0, selectedIndex);
  }

  /** Updates the list without sorting it again. */
  refresh() {
    this.list.refresh();
    this.showSelected();
  }

  private get selected() {
    return this.rows[this.list.selectedIndex];
  }

  private showSelected() {
    // No row matches if nothing is selected or the list is empty.
    if (!this.selected) return;
    tellTitle(this, this.selected);
    const [look, label] = looks[useOf(this.selected.designationRefId)];
    dressButton(this.btnUse, look, Lang[label]);
  }

  private use() {
    if (!this.selected) return;
    const refId = this.selected.designationRefId;
    const wear = (id: number) => PlayerProxy.re.requestChangePlayerPersonality(designation, id);
    switch (useOf(refId)) {
      case Use.Activate:
        PlayerProxy.re.requestActiveDesignation(refId);
        break;
      case Use.TakeOff:
        // Id 0 stands for no title, so this takes off the worn one.
        wear(0);
        break;
      case Use.Wear:
        wear(refId);
        break;
      case Use.Seek:
        ItemUtils.showCommonItemDetail(new ItemVO(refId, 1));
        break;
      case Use.Manage:
        ViewMgr.it.pushByName('PlayerPersonalityActiveView', [designation, this.selected]);
    }
  }
}

/**
 * Returns the action of `btnUse` for a title. If the player has received the same title several times, the button opens
 * a list of the copies.
 */
function useOf(refId: number) {
  const title = PlayerProxy.re.getDesignationInfo(refId);
  if (!title) return Use.Seek;
  // `count` leaves out the active copy. Two copies with none active give 2 > 1, and one active
  // copy with one more gives 1 > 0, so both open the list. A single inactive copy gives 1 > 1,
  // which is false, and can be activated directly.
  if (title.count > (title.active ? 0 : 1)) return Use.Manage;
  if (!title.active) return Use.Activate;
  return refId === GlobalData.player.titleId ? Use.TakeOff : Use.Wear;
}
