/** Dialog after a talent (staff member) has gained a star: compares their attributes before and after. */
import { GameUtil } from '../../../core/util/GameUtil';
import { type Node, NodeEvent, type Skeleton, Tween, timer } from '../../../engine';
import { TalentFurtherSucDialogUI } from '../../../gen/ui/ui/talent/TalentFurtherSucDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { TalentFurtherItemNew } from './item/TalentFurtherItemNew';

declare global {
  interface ScreenArgs {
    TalentFurtherSucDialog: readonly [talent: TalentInfoVO, figures?: readonly string[]];
  }
}

/**
 * Used both to start the sound and to stop it, so the two calls can't drift apart.
 */
const SOUND = '30jueseshengxing';
/**
 * Milliseconds before the attribute rows start to fade in, the same time that the portrait needs
 * to slide in.
 */
const ROWS_AFTER = 1000;

export class TalentFurtherSucDialog extends BaseMediator<TalentFurtherSucDialogUI> {
  static override readonly NAME = 'TalentFurtherSucDialog';
  override readonly layout = TalentFurtherSucDialogUI;
  override readonly linesUp = true;

  override onInitUI() {
    const { view } = this;
    const [{ talentRefId, starRefId, star, ref }] = this.getArgs<'TalentFurtherSucDialog'>();
    view.on(NodeEvent.Tap, this, this.destroy);
    // The talent already has the new star when this dialog opens, so the old count is one less: a
    // talent with 5 stars shows 4 beside 5.
    view.uiStarOld.setData(star - 1);
    view.uiStarNew.isPlay = true;
    view.uiStarNew.setData(star);
    view.imgPeople.skin = PathUtil.getPaintingLargeBg(ref, true);
    this.setMusic(null);
    MusicManager.ins().playSound(SOUND);
    this.playEffects();
    // Starts from the previous star's row for the same reason: the talent's starRefId already
    // belongs to the new star.
    const rows = TalentUtil.getBookStarCountByStar(talentRefId, starRefId - 1);
    view.list.itemRender = TalentFurtherItemNew;
    view.list.renderHandler = (cell: TalentFurtherItemNew, index: number) => cell.setData2(rows[index]);
    view.list.array = rows;
    // The rows are filled at once but stay transparent for a second, then fade in over 500 ms.
    view.list.alpha = 0;
    timer.once(ROWS_AFTER, this, () => Tween.to(view.list, { alpha: 1 }, 500));
  }

  private playEffects() {
    const { boxEffect1, boxEffect2, imgPeople } = this.view;
    // Loads an effect and puts it in the middle of its parent: in a box of 200 by 100 it sits at
    // 100, 50. Playing is left to the callback, because it can start just when the skeleton is
    // loaded.
    const add = (name: string, parent: Node, play: (skeleton: Skeleton) => void) =>
      GameUtil.getSkeletonByPath(
        `effect/talentStarUpgrade/${name}.sk`,
        (skeleton: Skeleton) => {
          // The player can close the dialog with a tap before loading ends. The skeleton then has
          // no parent to be removed with, so it has to be destroyed here.
          if (this._isClose) return skeleton.destroy();
          parent.addChild(skeleton).pos(parent.width / 2, parent.height / 2);
          play(skeleton);
        },
        false,
      );
    add('ycsx_1', boxEffect1, (skeleton) => {
      // Plays 'chuxian' one time and then repeats 'xunhuan'. The handler is added before playing
      // starts so that the end isn't missed, and once() removes it after the first stop.
      skeleton.once(NodeEvent.Stopped, this, () => skeleton.play('xunhuan', true));
      skeleton.play('chuxian', false);
    });
    add('ycsx_2', boxEffect2, (skeleton) => skeleton.play(0, false));
    add('ycsx_2b', boxEffect2, (skeleton) => {
      skeleton.blendMode = 'add';
      skeleton.play(0, false);
    });
    // Tween.from takes the start values: the portrait comes from centerX -180 and transparent, and
    // ends where the layout has put it.
    Tween.from(imgPeople, { centerX: -180, alpha: 0 }, 1000, { ease: 'circOut' });
  }

  override onClose() {
    // A tap can close the dialog while the sound is still playing, so it is stopped here.
    MusicManager.ins().stopSound(SOUND);
    super.onClose();
  }
}
