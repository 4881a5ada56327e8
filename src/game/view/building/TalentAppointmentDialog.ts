/** Dialog where the player chooses the talents (staff members) who work in a shop. Lists those who earn most first. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eBUILDING_TUPE } from '../../../core/defs/eBUILDING_TUPE';
import { eEVENT_ITEM_TALENT_TYPE } from '../../../core/defs/eEVENT_ITEM_TALENT_TYPE';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { TalentAppointmentDialogUI } from '../../../gen/ui/ui/building/TalentAppointmentDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import { BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import type { Seat } from '../../../model/building/IndustryInfoVO';
import { FightUtil } from '../../../model/talent/FightUtil';
import { calculateTogether } from '../../../model/talent/strengthOf';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ItemTalentBox } from '../item/item/ItemTalentBox';
import { BuildingTypeItem, type ShopFilter } from './item/BuildingTypeItem';
import { TalentAppointmentItem } from './item/TalentAppointmentItem';

/**
 * Ranks the player's talents by what each would earn in one shop, and shows them next to that
 * shop's seats. A tap on a filter and a reply to `IndustryTalentOpera` both lead to `refresh`,
 * which hands `showTalents` to `calculateTogether`. `showTalents` fills the list, then passes its
 * profit function to `showSeats`, so that the order of the list and the total of the seats rest on
 * the same figures. The shop comes from the screen's arguments, and the chosen filter stays in
 * `filter` between redraws.
 */
declare global {
  interface ScreenArgs {
    TalentAppointmentDialog: readonly [buildingRefId: number, index: number, seat?: Seat];
  }
}

/**
 * The `refId` 0 is falsy, and `showTalents` relies on this to let all talents through.
 */
const ALL: ShopFilter = { refId: 0, name: '全部' };

export class TalentAppointmentDialog extends BaseMediator<TalentAppointmentDialogUI> {
  static override readonly NAME = 'TalentAppointmentDialog';
  static override readonly fnId = eFnId.industry;
  override readonly layout = TalentAppointmentDialogUI;

  /**
   * Talents in the order in which `listTalent` shows them. `getTalentItem` uses a position in this
   * array as a cell index, so both must change together.
   */
  private talents: TalentInfoVO[] = [];
  private filter = ALL.refId;

  private get building() {
    return this.getArgs<'TalentAppointmentDialog'>()[0];
  }

  /** Returns true if the open dialog already shows this shop, so that it doesn't have to be built again. */
  override shows([building]: ScreenArgs['TalentAppointmentDialog']) {
    return building === this.building;
  }

  override onInitUI() {
    const { lbTopTitle, listBuildingType, btnDefine } = this.view;
    lbTopTitle.text = Lang.p285 + (BuildingRefMgr.it.getBuildingRefById(this.building)?.name ?? '');
    btnDefine.on(NodeEvent.Tap, this, this.destroy);
    // `choose` and the selection test below look up entries in this array by index, so it must be
    // the same array that the list gets.
    const filters = [ALL, ...BuildingUtil.getBuildingRef(eBUILDING_TUPE.shop)];
    const choose = (index: number) => {
      this.filter = filters[index].refId;
      this.refresh();
    };
    GameUtil.setSelectableList(
      listBuildingType,
      filters,
      BuildingTypeItem,
      choose,
      (index: number) => filters[index].refId === this.filter,
    );
    this.refresh();
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.IndustryTalentOpera], () => this.refresh());

  private refresh() {
    TalentProxy.re.isBuilding();
    calculateTogether(() => this.showTalents());
  }

  private showTalents() {
    const { building, filter } = this;
    const profit = (id: number) => FightUtil.getTalentDollarProfit(building, id);
    // A talent without a `recommendBuild` passes every filter: with filter 5, talents with 5 or 0
    // stay and those with 3 go. `filter` also makes a new array, so sorting doesn't reorder the
    // proxy's own.
    this.talents = TalentProxy.re.talentInfoVOs
      .filter(({ ref }) => !filter || !ref.recommendBuild || ref.recommendBuild === filter)
      .sort((a, b) => profit(b.talentRefId) - profit(a.talentRefId));
    GameUtil.setMouseHandlerList(this.view.listTalent, this.talents, TalentAppointmentItem, null, building);
    this.showSeats(profit);
  }

  /**
   * Draws the shop's seats and their total income. Without data for the shop, the list is empty
   * and the total is 0.
   */
  private showSeats(profit: (talentRefId: number) => number) {
    const { listCharacter, lbAddition } = this.view;
    const seats = BuildingProxy.re.getIndustryInfoVO(this.building)?.talentInfo ?? [];
    listCharacter.itemRender = ItemTalentBox;
    listCharacter.renderHandler = (cell: ItemTalentBox, index: number) => {
      Object.assign(cell, { industryRefId: this.building, index });
      cell.setData(seats[index], eEVENT_ITEM_TALENT_TYPE.talent);
      cell.showClose(true);
    };
    listCharacter.array = seats;
    // A seat whose `refId` is 0 or less adds nothing: seats 12, 0 and 7 with profits of 300 for 12
    // and 200 for 7 give 500.
    const total = seats.reduce((sum, { refId }) => sum + (refId > 0 ? profit(refId) : 0), 0);
    lbAddition.text = `${MathUtil.brief(total)}/${Lang.p159}`;
  }

  /** Returns a talent's list entry, or the first list entry if the talent isn't in the list. */
  getTalentItem(talentRefId: number) {
    const index = this.talents.findIndex((talent) => talent.talentRefId === talentRefId);
    return this.view.listTalent.getCell(Math.max(0, index));
  }

  override collectGuideNode() {
    // Passes a function, so that the first cell is looked up when the function is called, not now.
    // `refresh` can put another talent first in the meantime.
    this.setGuideUI(CGuideUid.uid46, () => this.view.listTalent.getCell(0));
    this.setGuideUI(CGuideUid.uid47, this.view.btnDefine);
  }
}
