/**
 * Dialog where the player visits a famous talent, a character who gives rewards for higher levels of intimacy. Also
 * shows how many visits are left today.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { GlobalTalentGiveGiftDialogUI } from '../../../gen/ui/ui/globalTalent/GlobalTalentGiveGiftDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalTalentRefMgr } from '../../../model/globalTalent/config/GlobalTalentRefMgr';
import { GlobalTalentProxy } from '../../../model/globalTalent/GlobalTalentProxy';
import { RPGlobalTalentPath } from '../../../model/globalTalent/RPGlobalTalentPath';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { levelOf, levelRowOf, showMoney, tellNoneLeft, toggleFocus, visit, visitsLeft } from './visits';

/**
 * Shows one talent, chosen by the id in the screen arguments, and lets the player visit, follow,
 * buy visits and claim level rewards. The dialog itself keeps only that id and reads the talent's
 * record from the proxy whenever it draws or handles a claim. Setup stores the id, connects the
 * taps and draws once. After that, taps send requests or open other dialogs without touching the
 * view, and four server messages trigger a complete redraw.
 */
declare global {
  interface ScreenArgs {
    GlobalTalentGiveGiftDialog: readonly [talentId: number];
  }
}

/** Intimacy levels that have a reward. */
const LEVELS = [2, 3, 4, 5];
/** Picture of a heart. Each heart is one visit that is possible today. */
const PIP = 'ui/globalTalent/heart.png';
const PIP_SIZE = 48;

export class GlobalTalentGiveGiftDialog extends BaseMediator<GlobalTalentGiveGiftDialogUI> {
  static override readonly NAME = 'GlobalTalentGiveGiftDialog';
  static override readonly fnId = eFnId.globalTalent;
  override readonly layout = GlobalTalentGiveGiftDialogUI;

  private talentId = 0;

  override onInitUI() {
    const { view } = this;
    // Has to come before show(), which looks up everything by this id.
    [this.talentId] = this.getArgs<'GlobalTalentGiveGiftDialog'>();
    const { viewRes1, viewRes2 } = view;
    showMoney({ viewRes1, viewRes2 });
    // The view itself closes on a tap, so each control stops its click from travelling up. Without
    // that, pressing a button would also destroy the dialog.
    const on = (node: Node, tapped: (click: PointerEvent) => void) =>
      node.on(NodeEvent.Tap, this, (click: PointerEvent) => {
        click.stopPropagation();
        tapped(click);
      });
    on(view.btnAdd2, (click) => GlobalTalentProxy.re.btnBuyClickHandler(click));
    on(view.btnAdd, ({ target }) => ViewMgr.it.pushFrom(target, 'GlobalTalentBuyGift', this.talentId));
    on(view.btnFocus, () => toggleFocus(this.talentId));
    on(view.btnGive, (click) => visit(this.talentId, click, tellNoneLeft));
    // Pairs by position: index 0 is level 2 and box2, index 3 is level 5 and box5.
    LEVELS.forEach((level, index) => {
      on(this.boxes[index].boxLevel, () => this.claim(level));
    });
    view.on(NodeEvent.Tap, this, this.destroy);
    this.show();
  }

  /**
   * The order must match LEVELS, because callers pick a box by the index of its level. Children
   * are found by name and cast, so the compiler does not notice when a name in the layout changes.
   */
  private get boxes() {
    const { box2, box3, box4, box5 } = this.view;
    return [box2, box3, box4, box5].map((box) => {
      const [boxLevel, imgIntimacy] = ['boxLevel', 'imgIntimacy'].map((name) => box.getChildByName(name) as Node);
      return {
        boxLevel,
        imgGift: boxLevel.getChildByName('imgGift') as Image,
        lbIntimacy: imgIntimacy.getChildByName('lbIntimacy') as Label,
      };
    });
  }

  private get talent() {
    return GlobalTalentProxy.re.getTalent(this.talentId);
  }

  private show() {
    const { view, talent, talentId } = this;
    const row = TalentRefMgr.it.getTalentRefById(talentId);
    const level = levelOf(talent);
    const levelRow = levelRowOf(talentId, level);
    const intimacy = talent?.levelVO?.intimacy ?? 0;
    view.lbName.text = row?.name ?? '';
    view.imgPainting.skin = PathUtil.getPaintingLargeBg(row, true);
    view.btnFocus.skin = PathUtil.getFollowIcon(!!talent?.focus);
    view.lbLevel.text = `LV.${level}`;
    view.lbIntimacy.text = `${Lang.p674}:${intimacy}`;
    view.lbDesc.text = levelRow?.desc ?? '';
    this.showPips(levelRow?.strengthLimit ?? 0);
    this.showLevels(intimacy);
  }

  /**
   * Rebuilds the row from nothing, as redraws would otherwise add more hearts each time. With a
   * limit of 3 and 1 visit left, index 0 keeps its colour and 1 and 2 turn gray. Visits beyond the
   * limit get no heart.
   */
  private showPips(limit: number) {
    const { boxPips, btnAdd, btnGive } = this.view;
    const left = visitsLeft(this.talent);
    boxPips.destroyChildren();
    for (let index = 0; index < limit; index++) {
      const pip = boxPips.addChild(new Image(PIP).size(PIP_SIZE, PIP_SIZE));
      pip.gray = index >= left;
    }
    // Buying is offered at exactly 0, while the visit button is gray for negative counts too.
    btnAdd.visible = left === 0;
    btnGive.gray = left <= 0;
  }

  /**
   * Each bar covers only the stretch from the previous level's target to its own, so the four bars
   * fill one after another.
   */
  private showLevels(intimacy: number) {
    const { talent, talentId, boxes } = this;
    const { pbProgress1, pbProgress2, pbProgress3, pbProgress4 } = this.view;
    const bars = [pbProgress1, pbProgress2, pbProgress3, pbProgress4];
    const city = GlobalTalentRefMgr.it.getGlobalTalentRefById(talentId)?.cityRefId ?? 0;
    const targetOf = (level: number) => levelRowOf(talentId, level)?.targetIntimacy ?? 0;
    LEVELS.forEach((level, index) => {
      const { boxLevel, imgGift, lbIntimacy } = boxes[index];
      // The first bar starts at 0 as level 2 has no earlier reward. If the targets of levels 2 and
      // 3 were 60 and 160, an intimacy of 85 would fill the second bar to (85 - 60) / 100 = 0.25.
      const [start, target] = [index ? targetOf(level - 1) : 0, targetOf(level)];
      lbIntimacy.text = String(target);
      // Without a positive stretch, such as when a config row is missing, the bar counts as full,
      // which also avoids dividing by zero.
      bars[index].value = target > start ? MathUtil.clamp((intimacy - start) / (target - start), 0, 1) : 1;
      boxLevel.visible = !!talent;
      // A talent without a record has no claimed levels to look at, so only its target and bar are
      // drawn and its box stays hidden.
      if (!talent) return;
      imgGift.visible = !talent.rewardLevels.includes(level) && intimacy >= target;
      // The badge controller toggles this same path, so city, talent and level must be given in
      // the same order in both places.
      RPMgr.rebind(boxLevel, RPGlobalTalentPath.boxPath(city, talentId, level), null, { right: -15, top: -15 });
    });
  }

  /**
   * Reaching the target exactly is enough, in line with the test in showLevels(): 60 of 60 can be
   * claimed. Below it, the player gets a preview of the reward and a tip, and no request is sent.
   */
  private claim(level: number) {
    const { talent, talentId } = this;
    const row = levelRowOf(talentId, level);
    if (!talent || !row) return;
    if (talent.rewardLevels.includes(level)) return UIHelper.showTips(Lang.a32);
    if ((talent.levelVO?.intimacy ?? 0) < row.targetIntimacy) {
      UIHelper.showRewardPreView(ItemUtils.design2itemList(row.levelReward));
      return UIHelper.showTips(Lang.p432);
    }
    GlobalTalentProxy.re.sendGlobalTalentLevelReward(talentId, level);
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.GlobalTalentList,
      CmdCode.GlobalTalentGift,
      CmdCode.GlobalTalentFocus,
      CmdCode.GlobalTalentBuyGiftStrength,
    ],
    () => this.show(),
  );
}
