/** The frame around an open talent: its title, what she has to spend, and the way back. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import type { eBATTLE } from '../../../core/defs/eBATTLE';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameLogic } from '../../../core/util/GameLogic';
import type { Notification } from '../../../framework/Notification';
import { TalentBattleInfoDialogUI } from '../../../gen/ui/ui/talent/TalentBattleInfoDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonStackView } from '../../../mg/view/common/CommonStackView';
import type { TalentSkillItem1 } from './item/TalentSkillItem1';
import { TalentBattleView } from './TalentBattleView';

declare global {
  interface ScreenArgs {
    TalentBattleInfoDialog: readonly [talentId: number, action?: eBATTLE];
  }
}

const STAR_UP = 'TalentFurtherDialog';
const CLOSES_WITH = ['TalentBattleInfoDialog', 'TalentTrainingUseItemDialog'];

export class TalentBattleInfoDialog extends BaseMediator<TalentBattleInfoDialogUI> {
  static override readonly NAME = 'TalentBattleInfoDialog';
  static override readonly fnId = eFnId.talent;

  private readonly pages = new CommonStackView();

  override init() {
    this.setViewComponent(new TalentBattleInfoDialogUI());
  }

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTitle];
    view.titleName.text = Lang.p755;
    view.btnTips.visible = false;
    this.showMoney();
    view.boxContent.addChild(this.pages);
    this.pages.addViewClsAndData(TalentBattleView, TalentBattleView.NAME, this.getArgs());
    this.pages.changeTab(0);
  }

  override onReopen() {
    this.pages.setParams(0, this.getArgs());
    this.pages.changeTab(0);
  }

  override onClose() {
    this.pages.close();
    GameLogic.ins().postCloseTalentBattleView();
    super.onClose();
  }

  private showMoney() {
    this.view.viewRes1.dataSource = eItem.GOLD;
    this.view.viewRes2.dataSource = eItem.DIAMONDS;
  }

  override listNotificationInterests() {
    return [NotifyName.CLOSE_MEDIATOR, NotifyName.CLOSE_TARGET];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getBody<string>();
    if (notification.getName() === NotifyName.CLOSE_MEDIATOR) {
      if (name === STAR_UP) this.showMoney();
    } else if (CLOSES_WITH.includes(name)) this.destroy();
  }

  override collectGuideNode() {
    const page = this.pages.getModule<TalentBattleView>(0)?.getViewComponent();
    if (!page) return;
    const { btnOnBattle, boxTen, btnLevelUp, boxVehicle, listSelect, listSkill, btnStudy } = page;
    this.setGuideUI(CGuideUid.uid55, btnOnBattle);
    this.setGuideUI(CGuideUid.uid57, boxTen);
    this.setGuideUI(CGuideUid.uid58, btnLevelUp);
    this.setGuideUI(CGuideUid.uid83, boxVehicle);
    this.setGuideUI(CGuideUid.uid136, () => listSelect.getCell(1));
    this.setGuideUI(CGuideUid.uid137, () => listSkill.getCell<TalentSkillItem1>(0)?.btnLvUp);
    this.setGuideUI(CGuideUid.uid143, btnStudy);
  }
}
