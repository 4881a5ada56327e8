/**
 * Dialog that appears when the player reaches a higher level. Shows the new limits for talents (staff members) and
 * workers, and the features that were unlocked.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eIdenTityType } from '../../../core/defs/eIdenTityType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Label, type Node, NodeEvent, type Skeleton, Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { IdentityPromoteDialogUI } from '../../../gen/ui/ui/identity/IdentityPromoteDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { IdentityUtil } from '../../../model/identity/IdentityUtil';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';

/**
 * Stages a level-up in a fixed sequence: the texts and the list of features are filled first, then
 * the limits slide in one after the other, each rolling to its new value, while the effects load
 * and play beside them. The rollers array is shared by the set-up, the slides and the clean-up on
 * closing. A tap closes the dialog, and during automatic fighting it is also told to close by
 * itself.
 */
declare global {
  interface ScreenArgs {
    IdentityPromoteDialog: readonly [from: number, to: number];
  }
}

/**
 * The x at which the box of each limit comes to rest.
 */
const HOME = 175;
/**
 * How far up the old value moves while it fades out.
 */
const LINE = 36;
/**
 * Height of one feature name in the list.
 */
const ROW = 48;
/**
 * Extra height for the heading above the names, added only when there are names.
 */
const HEADING = 46;
const AUTO = 1000;

type Row = Node & { lblName: Label };

/**
 * Nodes that show a limit, such as the maximum number of workers. An animation replaces the old value with the new one.
 */
interface Roller {
  /**
   * Slides in as a whole; the labels old and next then move within it.
   */
  box: Node;
  before: Label;
  old: Label;
  next: Label;
  /**
   * Equal values mean that this limit did not change, and the roll is left out.
   */
  values: readonly [old: number, next: number];
}

export class IdentityPromoteDialog extends BaseMediator<IdentityPromoteDialogUI> {
  static override readonly NAME = 'IdentityPromoteDialog';
  static override readonly fnId = eFnId.player;
  override readonly layout = IdentityPromoteDialogUI;

  /**
   * The order is the order of the slides. onClose also needs this list to find the running tweens.
   */
  private rollers: Roller[] = [];

  override onInitUI() {
    const { view } = this;
    const [from, to] = this.getArgs<'IdentityPromoteDialog'>();
    view.lblOld.text = `LV.${from}`;
    view.lblNew.text = `LV.${to}`;
    this.showOpened(to);
    const valuesOf = (type: eIdenTityType) => IdentityUtil.getLevelInformationCount(from, to, type);
    this.rollers = [
      {
        box: view.boxWorker,
        before: view.lblWorker,
        old: view.lblWorkerOld,
        next: view.lblWorkerNew,
        values: valuesOf(eIdenTityType.talent),
      },
      {
        box: view.boxTalent,
        before: view.lblTalent,
        old: view.lblTalentOld,
        next: view.lblTalentNew,
        values: valuesOf(eIdenTityType.playerLevel),
      },
    ];
    for (const { before, old, next, values } of this.rollers) {
      // Both labels start with the old value, but only the one called old is moved away later.
      before.text = old.text = String(values[0]);
      next.text = String(values[1]);
    }
    this.slideIn(0, 500);
    this.playEffects();
    view.on(NodeEvent.Tap, this, this.destroy);
    if (MainLineAutoFightMgr.it.canAutoFight) this.autoClose(AUTO);
  }

  private showOpened(level: number) {
    const { list, lblOpens, imgFrame, lblGoOn } = this.view;
    // Each entry is the id of a feature as text. Entries without a known feature or without a name
    // are dropped, so the height below counts only the lines that are shown.
    const names = (PlayerLevelRefMgr.it.getPlayerLevelRefById(level)?.obtainMethod ?? [])
      .map((entry) => FunctionOpenRefMgr.it.getFunctionOpenRefById(Number(entry))?.name)
      .filter(Boolean) as string[];
    lblOpens.visible = names.length > 0;
    list.renderHandler = ({ lblName }: Row, index: number) => {
      lblName.text = names[index];
    };
    list.height = names.length * ROW;
    // Two names give a list height of 96 and an extra 142 with the heading; no names give 0, and
    // the frame keeps its size.
    const more = names.length ? list.height + HEADING : 0;
    // Adds to the present size and position, so this method may run only once per dialog.
    imgFrame.height += more;
    lblGoOn.y += more;
    list.array = names;
  }

  /**
   * Slides the limit at `index`, such as the maximum number of workers, into the dialog, and shows its new value. Then
   * does the same for the next limit.
   */
  private slideIn(index: number, duration: number) {
    const roller = this.rollers[index];
    // Running past the last limit ends the chain.
    if (!roller) return;
    const { box, old, next, values } = roller;
    const complete = () => {
      // The two values cross over: the old one rises and fades out while the new one arrives at y
      // 0 and becomes visible.
      if (values[0] !== values[1]) {
        Tween.to(old, { y: -LINE, alpha: 0 }, 200);
        Tween.to(next, { y: 0, alpha: 1 }, 200);
      }
      // The next slide starts together with this roll and does not wait for it. It gets 300, where
      // the first slide got 500.
      this.slideIn(index + 1, 300);
    };
    Tween.to(box, { x: HOME }, duration, { ease: 'quadOut', complete });
  }

  private playEffects() {
    const { boxEffectBack, boxEffectFront } = this.view;
    const add = (name: string, parent: Node, isLoop: boolean) =>
      GameUtil.getSkeletonByPath(
        `effect/identityGradingPromote/${name}.sk`,
        (skeleton: Skeleton) => {
          // The dialog may be closed before the skeleton is loaded. It has no parent yet, so it
          // must be destroyed here or nothing would do it.
          if (this._isClose) return skeleton.destroy();
          parent.addChild(skeleton);
          skeleton.play(0, isLoop);
        },
        false,
      );
    // The effect behind the content loops until the dialog goes; the two in front play once.
    add('sjsf_3', boxEffectBack, true);
    add('sjsf_1', boxEffectFront, false);
    add('sjsf_2', boxEffectFront, false);
  }

  override onClose() {
    // Covers the slide of the box and the roll of both labels, so no tween goes on working on
    // nodes of a closed dialog.
    for (const { box, old, next } of this.rollers) for (const node of [box, old, next]) Tween.clearAll(node);
    super.onClose();
  }

  /**
   * Sent with the dialog's name, as IdentityGradingPromoteDialog does, so one listener can serve
   * both.
   */
  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, IdentityPromoteDialog.NAME);
  }
}
