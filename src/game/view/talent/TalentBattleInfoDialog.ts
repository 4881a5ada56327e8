/**
 * Screen around the details of a talent (staff member), with the title, the help and the currencies. `TalentBattleView`
 * shows the details themselves.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import type { eBATTLE } from '../../../core/defs/eBATTLE';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameLogic } from '../../../core/util/GameLogic';
import type { Reactions } from '../../../framework/Mediator';
import { TalentBattleInfoDialogUI } from '../../../gen/ui/ui/talent/TalentBattleInfoDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonStackView } from '../../../mg/view/common/CommonStackView';
import type { TalentSkillItem1 } from './item/TalentSkillItem1';
import { TalentBattleView } from './TalentBattleView';

/**
 * Hosts a stack of pages and keeps the title, the help and the two currencies in step with the
 * page in front. `showPage` is the common path for opening, reopening and the vehicle
 * notifications, which say by index which page to show and pass on its arguments. The details of
 * the talent are page 0 and receive this dialog's own arguments. Closing goes through the pages
 * first, then tells the game logic, then the base class.
 */
declare global {
  interface NewsBodies {
    [NotifyName.TALENT_VEHICLE_CHANGE]: [index: number, ...args: unknown[]];
  }
}

declare global {
  interface ScreenArgs {
    TalentBattleInfoDialog: readonly [talentId: number, action?: eBATTLE];
  }
}

/** Ids of the help texts for the page about the talent and the page about their vehicle. */
const RULES = [79, 41];
const STAR_UP = 'TalentFurtherDialog';
/**
 * When `CLOSE_TARGET` names one of these, this screen is destroyed as well.
 */
const CLOSES_WITH = ['TalentBattleInfoDialog', 'TalentTrainingUseItemDialog'];

export class TalentBattleInfoDialog extends BaseMediator<TalentBattleInfoDialogUI> {
  static override readonly NAME = 'TalentBattleInfoDialog';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentBattleInfoDialogUI;

  private readonly pages = new CommonStackView();

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTitle, view.boxContent];
    view.boxContent.addChild(this.pages);
    // The page has to be in the stack before `showPage` selects it by index.
    this.pages.addViewClsAndData(TalentBattleView, TalentBattleView.NAME, this.getArgs());
    this.showPage(0, this.getArgs());
  }

  override onReopen() {
    // The page was added when the screen first opened, so reopening only passes the new arguments
    // and selects it.
    this.showPage(0, this.getArgs());
  }

  /** Opens the page about the talent (0) or the page about their vehicle (1). */
  private showPage(index: number, args: unknown) {
    const { view, pages } = this;
    view.titleName.text = [Lang.p755, Lang.p756][index];
    view.rules.sysId = RULES[index];
    this.showMoney(index);
    // The arguments go in before the tab changes, so the page that comes to the front already has
    // them.
    pages.setParams(index, args);
    pages.changeTab(index);
  }

  override onClose() {
    this.pages.close();
    GameLogic.ins().postCloseTalentBattleView();
    super.onClose();
  }

  /**
   * The default suits calls that don't change the page. `showPage` has to pass the index itself,
   * because at that moment the stack still has the former page selected.
   */
  private showMoney(page = this.pages.selectedIndex) {
    // Page 0 shows the two currencies. The vehicle page sets both sources to 0 instead.
    this.view.viewRes1.dataSource = page ? 0 : eItem.GOLD;
    this.view.viewRes2.dataSource = page ? 0 : eItem.DIAMONDS;
  }

  protected override readonly reactions: Reactions = {
    // After the star dialog closes, the currencies are set again for whichever page is selected.
    [NotifyName.CLOSE_MEDIATOR]: (name) => name === STAR_UP && this.showMoney(),
    [NotifyName.CLOSE_TARGET]: (name) => CLOSES_WITH.includes(name) && this.destroy(),
    // The first element selects the page and the rest becomes its arguments: `[1, a, b]` shows
    // page 1 with `[a, b]`.
    [NotifyName.TALENT_VEHICLE_CHANGE]: ([index, ...args]) => this.showPage(index, args),
    [NotifyName.TALENT_VEHICLE_CLOSE]: () => this.showPage(0, this.getArgs()),
  };

  override collectGuideNode() {
    const page = this.pages.getModule<TalentBattleView>(0)?.getViewComponent();
    // Without a first page there are no nodes to register, so the guide gets none from here.
    if (!page) return;
    const { btnOnBattle, boxTen, btnLevelUp, boxVehicle, listSelect, listSkill, btnStudy } = page;
    this.setGuideUI(CGuideUid.uid55, btnOnBattle);
    this.setGuideUI(CGuideUid.uid57, boxTen);
    this.setGuideUI(CGuideUid.uid58, btnLevelUp);
    this.setGuideUI(CGuideUid.uid83, boxVehicle);
    // List entries are passed as functions, so they are looked up when the guide needs them and
    // not now, when the list may have no entries yet.
    this.setGuideUI(CGuideUid.uid136, () => listSelect.getCell(1));
    this.setGuideUI(CGuideUid.uid137, () => listSkill.getCell<TalentSkillItem1>(0)?.btnLvUp);
    this.setGuideUI(CGuideUid.uid143, btnStudy);
  }
}
