/**
 * Screen about any talent (staff member), even one that the player doesn't have: basic attributes, bonds and skills.
 */
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eFnId } from '../../../core/defs/eFnId';
import { Country } from '../../../core/defs/Labels';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { TalentDetailedViewUI } from '../../../gen/ui/ui/talent/TalentDetailedViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemVO } from '../../../model/item/ItemVO';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TalentGooutItem } from './item/TalentGooutItem';
import { TalentSkillPreviewItem } from './item/TalentSkillPreviewItem';
import { showTalentBackground } from './talentBackground';

declare global {
  interface ScreenArgs {
    TalentDetailedView: readonly [talentId: number, from?: string];
  }
}

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

export class TalentDetailedView extends BaseMediator<TalentDetailedViewUI> {
  static override readonly NAME = 'TalentDetailedView';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentDetailedViewUI;

  /**
   * Read from the arguments on each use and not stored, so after the screen is reopened for
   * another talent the handlers below work with the new id.
   */
  private get talentId() {
    return this.getArgs<'TalentDetailedView'>()[0];
  }

  override onInitUI() {
    const { boxTitle, imgQualityBg, imgTalent, boxCard, tab, boxGet } = this.view;
    this.fitItemsTopHeight = [boxTitle, imgQualityBg, imgTalent, boxCard, boxGet];
    tab.selectHandler = (index: number) => this.showTab(index);
    boxGet.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      // The tapped node is bound to the item dialog first, and then the dialog's content is
      // requested. The talent's id doubles as an item id here, with a count of 1.
      BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(target));
      UIHelper.showItemGetWay(new ItemVO(this.talentId, 1), TalentDetailedView.NAME);
    });
    // The first opening takes the same path as a reopening. The tab handler must be set before
    // this, because onReopen changes the selected tab.
    this.onReopen();
  }

  override onReopen() {
    this.show();
    this.view.tab.selectedIndex = 0;
    // Draws the bonds directly, so a reopened screen shows the new talent's list even if the first
    // tab was selected already and the handler isn't called.
    this.showTab(0);
  }

  /**
   * Redraws the talent's data but leaves the selected tab and its list alone.
   */
  protected override readonly reactions: Reactions = drawsAt([CmdCode.MonthlyCardBc], () => this.show());

  private show() {
    const { view, talentId } = this;
    const row = TalentRefMgr.it.getTalentRefById(talentId);
    // An id without a table row leaves the view as it is, since everything below reads from the
    // row.
    if (!row) return;
    // The values come from the talent's table row and not from the player's data, so they are the
    // basic ones, without levels or stars.
    const values = FightAttributionVO.parseByArr(row.effect);
    const value = (type: number) => values.getFightAttrValue(type);
    showTalentBackground(view, row.order);
    view.imgTalent.skin = PathUtil.getPaintingLargeBg(row, true);
    view.imgTalent.hideOld();
    view.lbName1.text = row.name.slice(0, 1);
    // The name is spread over two labels: the first character in one, the rest in the other. A
    // name of three characters is split 1 and 2; with a single character the second label is
    // empty.
    view.lbName2.text = row.name.slice(1);
    view.lbName1.color = view.lbName2.color = GameUtil.getOrderColor(row.order);
    view.lbOperate.text = String(value(operate));
    // Attack and life are pairs of attributes, shown as a range such as "12-30".
    view.lbAtk.text = `${value(minAtk)}-${value(maxAtk)}`;
    view.lbHp.text = `${value(minHp)}-${value(maxHp)}`;
    view.lbNationality.text = Country[row.country];
    view.lbType.text = String(row.qualification);
    view.lbPower.text = StringUtil.format(Lang.Lang.l19, MathUtil.brief(TalentUtil.getTalentAttributionVO(talentId)));
    view.viewLable.setData(talentId);
  }

  private showTab(index: number) {
    const { listFetters, listSkill } = this.view;
    listFetters.visible = index === 0;
    listSkill.visible = index === 1;
    // Index 0 is the tab with bonds, index 1 the one with skills. A list is filled just when its
    // tab is shown.
    if (index) this.showSkills();
    else this.showFetters();
    // Must come after the bonds are drawn, because it reads the length of the list that
    // showFetters has just set. On the skills tab the condition is false, so a talent without
    // bonds doesn't get the tip there.
    EmptyTip.checkTip(!index && !listFetters.array.length, '这位门客独来独往，没有羁绊', listFetters);
  }

  private showFetters() {
    const { listFetters } = this.view;
    const list = TalentRefMgr.it.getTalentRefById(this.talentId)?.fettersList;
    // Turns "3,7" into [3, 7]. The test for missing text matters: splitting an empty text gives
    // one empty part, and Number would make that a bond with id 0.
    const ids = list ? list.split(',').map(Number) : [];
    listFetters.itemRender = TalentGooutItem;
    listFetters.renderHandler = (cell: TalentGooutItem, index: number) => {
      // This list shows which bonds the talent can have, not which bonds are active. So all of them are grey.
      cell.gray = true;
      cell.setData(ids[index]);
    };
    listFetters.array = ids;
  }

  private showSkills() {
    const { listSkill } = this.view;
    const skills = TalentUtil.getTalentSkill(this.talentId);
    listSkill.itemRender = TalentSkillPreviewItem;
    listSkill.renderHandler = (cell: TalentSkillPreviewItem, index: number) => {
      // Cells are filled by index from the array captured here, so a change of talent needs a new
      // call, which replaces handler and array together.
      cell.setData(skills[index]);
      cell.uiSkill.isBoxLevel = false;
    };
    listSkill.array = skills;
  }
}
