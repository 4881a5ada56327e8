/**
 * Screen of one soulmate (知己), a character whose affection the player wins, with tabs for clothes, skills and presents.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ERPIconType, eRpSkinType } from '../../../framework/RPFactory';
import { type BadgeExtra, RPMgr } from '../../../framework/RPMgr';
import { SoulmatePlayerMainDialogUI } from '../../../gen/ui/ui/soulmate/view/SoulmatePlayerMainDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { LeftRightScrollHelper } from '../../../mg/view/common/LeftRightScrollHelper';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ShopRefMgr } from '../../../model/shop/ShopRefMgr';
import { SoulmateIntimacyLevelRefMgr } from '../../../model/soulmate/config/SoulmateIntimacyLevelRefMgr';
import { intimacyItemOf } from '../../../model/soulmate/intimacyItemOf';
import { RPSoulmatePath } from '../../../model/soulmate/RPSoulmatePath';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { ResManager } from '../../../runtime/assets/ResManager';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SoulmateBottomTabItem } from './SoulmateBottomTabItem';
import { SoulmateGiftAniMgr } from './SoulmateGiftAniMgr';
import { badgeOf, soulmateFunctions } from './soulmateFunctions';
import { SoulmatePlayerMainBtnItem } from './view/item/SoulmatePlayerMainBtnItem';
import { SoulmateSubClothes } from './view/sub/SoulmateSubClothes';
import { SoulmateSubGift } from './view/sub/SoulmateSubGift';
import { SoulmateSubSkill } from './view/sub/SoulmateSubSkill';

/**
 * Shows one soulmate at a time and lets the player move through all of them without leaving the
 * screen. `soulmateRefId` says who is shown: the screen argument sets it, `step` changes it, and
 * `welcome` then redraws the figure, badges, buttons and open page from it. `openTab` is the other
 * shared state, and `selectTab` is the method that changes it. Taps mostly send requests or switch
 * tabs, while the server's notifications in `reactions` redraw just the parts they affect.
 */
type Args = readonly [soulmateRefId: number, from?: unknown];

declare global {
  interface ScreenArgs {
    SoulmatePlayerMainDialog: Args;
  }
}

/**
 * Screen where players visit famous talents (staff members). Players who come from there see the tab with presents
 * first.
 */
const TALENT_CITY = 'GlobalTalentCityView';
/**
 * Stands for no open tab. It is also given to the stack as its selected index, so that no page is
 * shown.
 */
const NONE = -1;
/**
 * Positions of two tabs in `tabs`, `pages` and `tabPlans`. The clothes have position 0.
 */
const [SKILLS, GIFTS] = [1, 2];
const TAB_Y = 104;
/** Height of the list of buttons, and of each button in it, in layout pixels. */
const [FUNCTIONS, FUNCTION_ROW] = [500, 122];
/** Distance from the sides of the screen to the arrows that switch the soulmate: with an open tab, and without. */
const [BESIDE_HIM, AT_THE_EDGE] = [140, 14];
/** Vertical position of the arrows that switch the soulmate: above an open tab page, or below the middle. */
const [ABOVE_TAB, BELOW_FUNCTIONS] = [24, 104];

/**
 * Describes one tab: the suffix of its icon's name, the horizontal centre, the function that gives
 * the badge path for a soulmate, and the badge's look.
 */
interface TabPlan {
  skin: string;
  x: number;
  badge: (soulmateRefId: number) => string;
  look: ERPIconType | BadgeExtra;
}

/**
 * The order must match the pages created in `buildTabs`, because one index selects the plan, the
 * tab and the page.
 */
const tabPlans: readonly TabPlan[] = [
  { skin: '01', x: 441, badge: RPSoulmatePath.soulmateClothingBasePath, look: ERPIconType.NewIcon },
  { skin: '02', x: 557, badge: RPSoulmatePath.soulmateSkillBasePath1, look: { skinType: eRpSkinType.upType } },
  { skin: '03', x: 680, badge: RPSoulmatePath.soulmateGiftBasePath, look: ERPIconType.Default },
];

export class SoulmatePlayerMainDialog extends BaseMediator<SoulmatePlayerMainDialogUI> {
  static override readonly NAME = 'SoulmatePlayerMainDialog';
  override readonly layout = SoulmatePlayerMainDialogUI;

  /**
   * Can differ from the screen argument, because the arrows and swipes change this field and leave
   * the argument as it was.
   */
  private soulmateRefId = 0;
  private functions: ReturnType<typeof soulmateFunctions> = [];
  private tabs: SoulmateBottomTabItem[] = [];
  private pages!: [SoulmateSubClothes, SoulmateSubSkill, SoulmateSubGift];
  /**
   * Index of the open tab, or `NONE`. It is kept when the soulmate changes, so the same page stays
   * open for the next one.
   */
  private openTab = NONE;
  private swipes: LeftRightScrollHelper | null = null;

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTop, view.btnLove, view.imgFond, view.viewGreeting, view.listFucBtn];
    view.btnLove.on(NodeEvent.Tap, this, this.onLove);
    view.viewInfo.on(NodeEvent.Tap, this, this.onInfo);
    // Keeps taps on the tab page from reaching the view, where `onClickAway` would close the tab.
    view.imgContent.on(NodeEvent.Tap, this, stop);
    view.listFucBtn.on(NodeEvent.Tap, this, () => view.viewGreeting.hide());
    view.imgArrowLeft.on(NodeEvent.Tap, this, (event: PointerEvent) => this.step(-1, event));
    view.imgArrowRight.on(NodeEvent.Tap, this, (event: PointerEvent) => this.step(1, event));
    this.swipes = new LeftRightScrollHelper(
      view.boxPlayer,
      () => this.step(-1),
      () => this.step(1),
    );
    view.on(NodeEvent.Tap, this, this.onClickAway);
    // The tabs must exist before `onReopen`, because its update binds badges to them.
    this.buildTabs();
    this.onReopen();
    // Runs after `onReopen`, because the page that opens is filled for `soulmateRefId`, which is
    // set there.
    if (this.getArgs<'SoulmatePlayerMainDialog'>()[1] === TALENT_CITY) this.selectTab(GIFTS);
  }

  override onReopen() {
    [this.soulmateRefId] = this.getArgs<'SoulmatePlayerMainDialog'>();
    // Passes a function instead of the id, so that the buttons can still read the right soulmate
    // after `step` has changed it.
    this.functions = soulmateFunctions(() => this.soulmateRefId);
    this.welcome();
  }

  /** Shows the current soulmate with a greeting, and plays a recording of their voice. */
  private welcome() {
    const { viewGreeting } = this.view;
    this.playVoice();
    this.update();
    // An open page holds the previous soulmate's data, so it has to be filled again. Closed pages
    // wait until `selectTab` opens them.
    if (this.openTab !== NONE) this.pages[this.openTab].update(this.soulmateRefId);
    viewGreeting.setData(this.soulmateRefId);
    viewGreeting.show();
  }

  /**
   * Reads `tabs` and `pages`, so it relies on `onInitUI` having built them. List cells and the
   * parts of the skill page are given as functions, which leaves their lookup to the moment the
   * function is called.
   */
  override collectGuideNode() {
    const { view } = this;
    const [, skills, gifts] = this.pages;
    this.setGuideUI(CGuideUid.uid94, this.tabs[GIFTS]);
    this.setGuideUI(CGuideUid.uid95, () => gifts.listGiveItem.getCell(0));
    this.setGuideUI(CGuideUid.uid97, view.btnBack);
    this.setGuideUI(CGuideUid.uid99, this.tabs[SKILLS]);
    this.setGuideUI(CGuideUid.uid100, () => skills.getSkillItem(0));
    this.setGuideUI(CGuideUid.uid101, () => skills.getUpgradeBtn());
    this.setGuideUI(CGuideUid.uid156, () => view.listFucBtn.getCell(0));
  }

  /**
   * Ends what could outlast the screen: the swipe helper, the gift animation and the voice.
   */
  override onClose() {
    this.swipes?.dispose();
    SoulmateGiftAniMgr.it.clear();
    MusicManager.ins().stopVoice();
    this.view.viewGreeting.hide();
    this.functions = [];
    this.tabs = [];
  }

  // ---- soulmate on the screen

  /** Looked up each time, because the proxy replaces the soulmate's data when the server sends changes. */
  private get soulmate() {
    return SoulmateProxy.re.getSoulmateInfo(this.soulmateRefId);
  }

  private update() {
    // The paths are set before the list gets the buttons, so that its items receive the badges of
    // the current soulmate.
    for (const button of this.functions) button.rpPath = badgeOf(button, this.soulmateRefId);
    GameUtil.setList(this.view.listFucBtn, this.functions, SoulmatePlayerMainBtnItem);
    this.showFavorite();
    this.showIntimacy(false);
    this.showBadges();
    this.showFigure();
    this.showResources();
  }

  private showFavorite() {
    const isFavorite = SoulmateProxy.re.getFavorite()?.soulmateRefId === this.soulmateRefId;
    this.view.imgFond.visible = isFavorite;
    this.view.btnLove.visible = !isFavorite;
  }

  private showFigure() {
    const { soulmate } = this;
    if (!soulmate) return;
    this.setBg(PathUtil.getBgJpg(soulmate.ref?.bg ?? ''));
    // A clothing id of 0 counts as nothing chosen, hence `||`. The soulmate's default clothes from
    // the table are used then.
    const clothes = soulmate.clothingRefId || (soulmate.ref?.clothingRefId ?? 0);
    DressHelper.putMaleModel(clothes, this.view.boxPlayer, () => ResManager.ins().clearSpine());
  }

  /**
   * Picks the resources that matter on this screen: what a skill upgrade costs, what the
   * soulmate's gift shop takes as payment, and diamonds. Only the first entry of each cost counts,
   * and 0 stands in when there is none.
   */
  private showResources() {
    const { res1, res2, res3 } = this.view;
    const row = this.soulmate?.ref;
    res1.dataSource = ItemUtils.design2itemList(row?.skillBaseCost)[0]?.itemRefId ?? 0;
    res2.dataSource = ShopRefMgr.it.getShopRefById(row?.giftShopId ?? 0)?.consumeResources[0] ?? 0;
    res3.dataSource = eItem.DIAMONDS;
  }

  /**
   * Combines two sources: the amount of intimacy is the number of the soulmate's intimacy items
   * the player holds, while the level comes from the soulmate's own data. With 30 items and a next
   * target of 120, the label and the heart get 30 of 120. `tween` makes the heart fill gradually.
   */
  private showIntimacy(tween: boolean) {
    const { soulmate } = this;
    if (!soulmate) return;
    const { viewInfo } = this.view;
    const count = ItemUtils.getResItemNum(intimacyItemOf(this.soulmateRefId));
    const [, next] = SoulmateIntimacyLevelRefMgr.it.findRefOfIntimacyCount(count);
    const level = SoulmateIntimacyLevelRefMgr.it.getSoulmateIntimacyLevelRefById(soulmate.soulmateIntimacyInfoVO.level);
    viewInfo.setLbName(soulmate.ref?.name ?? '');
    viewInfo.setLbTitle(level ? `${StringUtil.format(Lang.p37, level.refId)} ${level.name}` : '');
    viewInfo.setLbProgress(count, next.targetIntimacy);
    viewInfo.setProgress(count, next.targetIntimacy, tween);
  }

  private playVoice() {
    const voices = this.soulmate?.ref?.voice ?? [];
    // Stops the previous recording even if this soulmate has none, so that one soulmate's voice
    // doesn't run on over another.
    MusicManager.ins().stopVoice();
    if (voices.length) MusicManager.ins().playVoice(`soulmate/${GameUtil.getRandomOne(voices)}`);
  }

  // ---- tabs

  private buildTabs() {
    const { imgBottom, imgContent, stackView } = this.view;
    this.tabs = tabPlans.map(({ skin, x }, index) => {
      const name = `fontui_soulmate_icon_${skin}`;
      const tab = new SoulmateBottomTabItem([name, `${name}_1`], (event) => {
        // Without this, the tap would go on to the view, and `onClickAway` would close the tab
        // that has just opened.
        event.stopPropagation();
        this.selectTab(index);
        this.view.viewGreeting.hide();
      });
      tab.name = `tab${index}`;
      // The plan's `x` is the tab's centre, so half the width is taken off: a tab 100 wide with
      // its centre at 441 starts at 391.
      tab.pos(x - tab.width / 2, TAB_Y - tab.height / 2 - 26);
      return imgBottom.addChild(tab);
    });
    this.pages = [new SoulmateSubClothes(), new SoulmateSubSkill(), new SoulmateSubGift()];
    for (const page of this.pages) stackView.addItem(page);
    // Matches the initial `openTab`: no page is selected and the background of the pages is
    // hidden.
    stackView.selectedIndex = NONE;
    imgContent.visible = false;
  }

  /**
   * The paths contain the soulmate, so the badges are bound again with each update instead of once
   * in `buildTabs`.
   */
  private showBadges() {
    tabPlans.forEach(({ badge, look }, index) => {
      const tab = this.tabs[index];
      RPMgr.rebind(tab, badge(this.soulmateRefId), look);
    });
  }

  /** Opens a tab, or closes it if it is already open. */
  private selectTab(index: number) {
    this.openTab = this.openTab === index ? NONE : index;
    for (const [at, tab] of this.tabs.entries()) tab.setImgSelect(at === this.openTab);
    this.view.stackView.selectedIndex = this.openTab;
    this.makeRoom(this.openTab !== NONE);
    // Pages are filled on opening, so this one shows current data even if the soulmate has changed
    // since it was last open.
    if (this.openTab !== NONE) this.pages[this.openTab].update(this.soulmateRefId);
  }

  /** Moves the arrows and shortens the list of buttons, so that an open tab page doesn't cover them. */
  private makeRoom(isOpen: boolean) {
    const { imgContent, listFucBtn, imgArrowLeft, imgArrowRight } = this.view;
    imgContent.visible = isOpen;
    // Counts the whole buttons that fit above the tab page. A gap of 400 holds 3 rows, which makes
    // the list 366 high. With no open tab the count is infinite, and the next line limits the
    // height to `FUNCTIONS`.
    const rows = isOpen ? Math.floor((imgContent.y - listFucBtn.y) / FUNCTION_ROW) : Number.POSITIVE_INFINITY;
    listFucBtn.height = Math.min(FUNCTIONS, rows * FUNCTION_ROW);
    imgArrowLeft.left = imgArrowRight.right = isOpen ? BESIDE_HIM : AT_THE_EDGE;
    for (const arrow of [imgArrowLeft, imgArrowRight]) {
      // Only one of `centerY` and `bottom` is set at a time. The other is cleared, so that the two
      // don't compete for the arrow's vertical position.
      arrow.centerY = isOpen ? undefined : BELOW_FUNCTIONS;
      arrow.bottom = isOpen ? (imgContent.bottom ?? 0) + imgContent.height + ABOVE_TAB : undefined;
    }
  }

  /**
   * If a tab is open, closes it and hides the soulmate's greeting. Otherwise shows the whole greeting at once, instead
   * of letter by letter.
   */
  private onClickAway() {
    const { viewGreeting } = this.view;
    if (this.openTab !== NONE) {
      // Passing the index of the open tab closes it, because `selectTab` works as a toggle.
      this.selectTab(this.openTab);
      viewGreeting.hide();
    }
    viewGreeting.showAll();
  }

  // ---- next and previous soulmate

  private step(by: number, event?: PointerEvent) {
    // An arrow passes its tap, which must not reach `onClickAway`, or changing the soulmate would
    // close the open tab. Swipes have no event to stop.
    event?.stopPropagation();
    const all = SoulmateProxy.re.getSoulmateInfoSort();
    const at = all.findIndex(({ soulmateRefId }) => soulmateRefId === this.soulmateRefId);
    // Adding the length keeps the index from going negative, so the list wraps round: among 5
    // soulmates, a step back from index 0 gives 4, and a step forward from 4 gives 0. With an
    // empty list the current soulmate stays.
    this.soulmateRefId = all[(at + by + all.length) % all.length]?.soulmateRefId ?? this.soulmateRefId;
    this.welcome();
  }

  // ---- taps

  private onLove() {
    // Only sends the request. The button and the mark change when `SoulmateChooseFavorite` arrives
    // and `showFavorite` runs.
    SoulmateProxy.re.sendSoulmateChooseFavorite(this.soulmateRefId);
    this.view.viewGreeting.hide();
  }

  private onInfo({ target }: PointerEvent) {
    this.view.viewGreeting.hide();
    ViewMgr.it.pushFrom(target, 'SoulmateIntimacyRewardDialog', this.soulmateRefId);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // Sets the new amount at once. The gradual filling belongs to the end of the gift animation in
    // `playGift`.
    [CmdCode.ItemBc]: () => this.showIntimacy(false),
    [CmdCode.SoulmateIntimacyInfoBc]: () => this.playGift(),
    [CmdCode.SoulmateChooseFavorite]: () => this.showFavorite(),
    [CmdCode.SoulmateChangeClothing]: () => this.showFigure(),
    [CmdCode.SoulmateShare]: () => UIHelper.showTips(Lang.y5),
    // Redraws the whole soulmate, but without the greeting and the voice that `welcome` adds.
    [CmdCode.SoulmateUnlockBc]: () => this.update(),
    [CmdCode.SoulmateClothingActive]: () => {
      if (this.openTab !== NONE) this.pages[this.openTab].update(this.soulmateRefId);
    },
  };

  /**
   * Lets the heart fill only when the effect calls back, so the player sees the gift's animation
   * first and its result afterwards.
   */
  private playGift() {
    const heart: Node = this.view.viewInfo.viewIntimacy;
    SoulmateGiftAniMgr.it.playEffect(this.view, heart, heart, () => this.showIntimacy(true));
  }
}

/**
 * May stand below the class although `onInitUI` uses it, because that method runs after the module
 * has been loaded.
 */
const stop = (event: PointerEvent) => event.stopPropagation();
