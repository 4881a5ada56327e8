/** Screen that presents a recruited talent (staff member) of good quality with an animation. */
import { eFnId } from '../../../core/defs/eFnId';
import { Country, TalentGrowingType } from '../../../core/defs/Labels';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Callback, NodeEvent, runCallback, type Skeleton, Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { TalentRecruitEffectViewUI } from '../../../gen/ui/ui/talent/TalentRecruitEffectViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';

/**
 * Fills in the talent's data while its info box is still transparent, then loads and plays two
 * skeletons one after the other: a light behind, and a curtain whose end fades the info box in. A
 * tap closes the screen only after that fade. Closing runs the callback from the screen arguments,
 * which lets the caller continue with its next dialog. Loading is asynchronous, so each step first
 * checks whether the screen has been closed in the meantime.
 */
declare global {
  interface ScreenArgs {
    TalentRecruitEffectView: readonly [talentId: number, ended?: Callback | null];
  }
}

const LIGHT = 'effect/talentRecruit/hbzm_wyd.sk';
const CURTAIN = 'effect/talentRecruit/hbzm.sk';
const TRIES = 4;

export class TalentRecruitEffectView extends BaseMediator<TalentRecruitEffectViewUI> {
  static override readonly NAME = 'TalentRecruitEffectView';
  static override readonly fnId = eFnId.talentRecruit;
  override readonly layout = TalentRecruitEffectViewUI;

  override maskAlpha = 1;
  /**
   * Becomes true when the info box has faded in completely. Until then, taps on `boxTap` do
   * nothing.
   */
  private isShown = false;

  /** Opens as a dialog, so that the page stays dark when the next dialog follows. */
  override init() {
    super.init();
    this.toDialog(false, false);
  }

  override getCloseBtn() {
    return this.view.btnSkip;
  }

  override onInitUI() {
    const { view } = this;
    this.fitItemsBottomHeight = [view.btnSkip];
    view.boxInfo.alpha = 0;
    this.introduce();
    view.boxTap.on(NodeEvent.Tap, this, () => this.isShown && this.destroy());
    this.play();
  }

  private introduce() {
    const { view } = this;
    const row = TalentRefMgr.it.getTalentRefById(this.getArgs<'TalentRecruitEffectView'>()[0]);
    // An unknown id leaves the labels and the picture as the layout has them. The animation still
    // plays, and the callback still runs on closing.
    if (!row) return;
    view.lbName.text = row.name;
    view.lbName.color = GameUtil.getOrderColor(row.order);
    view.lbCountry.text = `${Lang.p138}:${Country[row.country]}  ${Lang.p139}:${TalentGrowingType[row.growingType]}`;
    view.lbDesc.text = row.desc;
    view.imgTalent.skin = PathUtil.getPaintingLargeBg(row);
  }

  /** Plays the animation. If its files can't be loaded after several tries, shows the talent without it. */
  private play(tries = TRIES) {
    // Handles a failure of either file and starts again with the light. The counter runs 4, 3, 2,
    // 1, so the fourth failure goes straight to `show`, which keeps the player from waiting for a
    // curtain that never comes.
    const failed = () => {
      if (this._isClose) return;
      if (tries > 1) this.play(tries - 1);
      else this.show();
    };
    const curtain = (skeleton: Skeleton) => {
      // A skeleton that arrives after closing hasn't been added to any node of the screen, so it
      // is destroyed here.
      if (this._isClose) return skeleton.destroy();
      const { boxEffect } = this.view;
      boxEffect.addChild(skeleton).pos(boxEffect.width / 2, boxEffect.height / 2);
      // The end of the curtain is what reveals the talent. Without this listener, the info box
      // would stay transparent and taps would never close the screen.
      skeleton.once(NodeEvent.Stopped, this, this.show);
      skeleton.play(0, false);
    };
    const light = (skeleton: Skeleton) => {
      if (this._isClose) return skeleton.destroy();
      const node = this.view.boxBack.addChild(skeleton).pos(150, 850);
      node.scale.set(0.7);
      Tween.from(node, { alpha: 0 }, 100);
      // The curtain is requested only when the light is in place, so the light is already behind
      // it when it starts.
      GameUtil.getSkeletonByPath(CURTAIN, curtain, false, failed);
    };
    GameUtil.getSkeletonByPath(LIGHT, light, true, failed);
  }

  private show() {
    if (this._isClose) return;
    Tween.to(this.view.boxInfo, { alpha: 1 }, 500, {
      complete: () => {
        this.isShown = true;
      },
    });
  }

  override finalClose() {
    EventCenter.event(NotifyName.DIALOG_CLOSE, TalentRecruitEffectView.NAME);
  }

  override onClose() {
    // Runs on every way of closing, skipping included, so the caller's next dialog doesn't depend
    // on the animation reaching its end.
    runCallback(this.getArgs<'TalentRecruitEffectView'>()[1]);
    super.onClose();
  }
}
