/** Dialog that presents a new talent (staff member) with an animation. */
import { eFnId } from '../../../core/defs/eFnId';
import { Country, TalentGrowingType, TalentOrderCharacter } from '../../../core/defs/Labels';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Callback, type Node, NodeEvent, runCallback, type Skeleton, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny } from '../../../framework/Mediator';
import { TalentGetDialogUI } from '../../../gen/ui/ui/talent/TalentGetDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

/**
 * Fills a card from the talent's config row, then plays skeleton effects while timers fade in the
 * texts and later the portrait. The `isRunning` flag holds the phase: it is true until `endFeast`
 * runs, and the tap handler reads it to choose between skipping and closing. Skeletons arrive
 * through a callback, so one can turn up after the player has skipped or closed, and the code
 * checks for both cases. The power text has its own method because server messages can change it
 * while the dialog is open.
 */
declare global {
  interface ScreenArgs {
    TalentGetDialog: readonly [talentId: number, origin?: string, ended?: Callback | null];
  }
}

const LINE = 20;
const LONG_NAME = 5;
/**
 * Times in milliseconds from the start of the animation. The texts fade in from 1000 to 1500 and
 * the portrait from 1500 to 2500, when `endFeast` ends the running phase.
 */
const TEXTS_AFTER = 1000;
const PORTRAIT_AFTER = 1500;

export class TalentGetDialog extends BaseMediator<TalentGetDialogUI> {
  static override readonly NAME = 'TalentGetDialog';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentGetDialogUI;

  override maskAlpha = 0.9;
  private isRunning = true;
  private talentId = 0;

  override onInitUI() {
    const { view } = this;
    const [talentId, origin] = this.getArgs<'TalentGetDialog'>();
    // Must be set before `fillCard` and `animate`, because both look up the config row by this
    // field.
    this.talentId = talentId;
    this.setMusic(null);
    MusicManager.ins().playSound('14jiesuojuese');
    this.fillCard();
    view.on(NodeEvent.Tap, this, this.skip);
    this.animate();
    if (MainLineAutoFightMgr.it.checkAutoClose(origin)) this.autoClose();
  }

  private fillCard() {
    const { view } = this;
    const row = TalentRefMgr.it.getTalentRefById(this.talentId);
    // Without a row, the card keeps the contents of its layout. The animation still runs, with
    // order 1.
    if (!row) return;
    const { name, desc, order, recommendBuild } = row;
    view.imgTalent.skin = PathUtil.getPaintingLargeBg(row);
    view.lbName1.text = name.slice(0, 1);
    view.lbName2.text = name.slice(1);
    view.lbName1.color = view.lbName2.color = GameUtil.getOrderColor(order);
    if (name.length >= LONG_NAME) view.boxDetail.x = -130;
    // Spreads the description over three labels of 20 characters each. A text of 45 characters
    // gives 20, 20 and 5, and anything after the 60th character isn't shown.
    [view.lbDesc1, view.lbDesc2, view.lbDesc3].forEach((label, index) => {
      label.text = desc.slice(index * LINE, (index + 1) * LINE);
    });
    view.lbCountry.text = `${Lang.p138}:${Country[row.country]}`;
    view.lbGrowing.text = `${Lang.p139}:${TalentGrowingType[row.growingType]}`;
    view.lbBuilding.visible = recommendBuild > 0;
    // A value of 0 means no recommended building, so the label is hidden. The empty fallback keeps
    // "undefined" out of the text.
    view.lbBuilding.text = `擅长:${BuildingRefMgr.it.getBuildingRefById(recommendBuild)?.name ?? ''}`;
    const shareFrom = Number(GameUtil.getConstantRefValue('globalRef'));
    // This can only hide the button, never show it again if it was already hidden. If the constant
    // isn't a number, the comparison with NaN is false and the button is hidden too.
    view.btnShare.visible = view.btnShare.visible && order >= shareFrom && SdkPlatform.hostCan('enterInvite');
    this.showPower();
  }

  private showPower() {
    // The second source is used only if the first gives null or undefined. A power of 0 doesn't
    // fall through, and the next line shows it as an empty text.
    const power = TalentProxy.re.getTalentPower(this.talentId) ?? TalentProxy.re.getTalentInfoVO(this.talentId)?.power;
    this.view.lbPower.text = power ? `${Lang.p411}:${power}` : '';
  }

  protected override readonly reactions = onAny([CmdCode.TalentActiveBc, CmdCode.TalentPowerBc], () =>
    this.showPower(),
  );

  // ---- animation and closing

  private animate() {
    const { boxBack, boxFront, boxDesc, boxAttr, imgTalent } = this.view;
    const order = TalentRefMgr.it.getTalentRefById(this.talentId)?.order ?? 1;
    // An order without a letter of its own uses the letter of order 5. The letter selects the
    // animation names below.
    const letter = TalentOrderCharacter[order] ?? TalentOrderCharacter[5];
    for (const node of [boxDesc, boxAttr, imgTalent]) node.visible = false;
    this.layer('ycjs_1', boxBack, (skeleton) => skeleton.play(`animation_${letter}`, false));
    this.layer('ycjs_2', boxFront, (skeleton) => {
      const loop = () => skeleton.play(`xunhuan_${letter}`, true);
      // If the skeleton loads after the running phase is over, the entrance is left out and the
      // loop starts at once.
      if (!this.isRunning) return loop();
      skeleton.once(NodeEvent.Stopped, this, loop);
      skeleton.play(`chuxian_${letter}`, false);
    });
    this.layer('ycjs_3', boxFront, (skeleton) => skeleton.play(0, false));
    this.layer('ycjs_3b', boxFront, (skeleton) => {
      skeleton.blendMode = 'add';
      skeleton.play(0, false);
    });
    timer.once(TEXTS_AFTER, this, this.bringTexts);
    timer.once(PORTRAIT_AFTER, this, this.bringPortrait);
  }

  private bringTexts() {
    const { boxDesc, boxAttr } = this.view;
    for (const node of [boxDesc, boxAttr]) appear(node, 500);
  }

  private bringPortrait() {
    const { imgTalent } = this.view;
    appear(imgTalent, 1000);
    Tween.from(imgTalent, { centerX: -300 }, 1000, { ease: 'circOut' });
    // Lasts as long as the portrait's tweens, so a tap counts as a skip until the portrait is in
    // place.
    timer.once(1000, this, this.endFeast);
  }

  private endFeast() {
    this.isRunning = false;
  }

  private layer(name: string, parent: Node, play: (skeleton: Skeleton) => void) {
    const place = (skeleton: Skeleton) => {
      // Loading may finish after the dialog has closed. The skeleton then has no parent to go to,
      // so it is destroyed here.
      if (this._isClose) return skeleton.destroy();
      parent.addChild(skeleton).pos(parent.width / 2, parent.height / 2);
      play(skeleton);
    };
    GameUtil.getSkeletonByPath(`effect/talentGet/${name}.sk`, place, false);
  }

  /** The first tap skips the animation, and the second tap closes the dialog. */
  private skip() {
    if (!this.isRunning) return this.destroy();
    this.endFeast();
    // Doesn't clear the dialog's other timers, because one of them closes it during automatic play.
    for (const step of [this.bringTexts, this.bringPortrait, this.endFeast]) timer.clear(this, step);
    const { boxDesc, boxAttr, imgTalent } = this.view;
    for (const node of [boxDesc, boxAttr, imgTalent]) {
      // Stopping a tween leaves the node at a value in between, so the final visibility, opacity
      // and, below, the portrait's position are set by hand.
      Tween.clearAll(node);
      Object.assign(node, { visible: true, alpha: 1 });
    }
    imgTalent.centerX = 0;
    ViewMgr.it.holdTaps();
  }

  override onClose() {
    // Runs the opener's callback before the base class closes the dialog. It is here and not in
    // `skip`, so it doesn't depend on a tap.
    runCallback(this.getArgs<'TalentGetDialog'>()[2]);
    super.onClose();
  }

  override finalClose() {
    EventCenter.event(NotifyName.DIALOG_CLOSE, TalentGetDialog.NAME);
  }
}

function appear(node: Node, ms: number) {
  Object.assign(node, { visible: true, alpha: 0.1 });
  Tween.to(node, { alpha: 1 }, ms);
}
