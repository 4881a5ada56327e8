/** Opens story scenes (dialogues), and animates speech bubbles. */
import type { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { type Callback, type Image, type Label, Tween, timer } from '../../engine';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { SoulmateRefMgr } from '../soulmate/config/SoulmateRefMgr';
import { SoulmateProxy } from '../soulmate/SoulmateProxy';
import { type DialogueRef, DialogueRefMgr } from './config/DialogueRefMgr';
import { SoulmateClothingRefMgr } from './config/SoulmateClothingRefMgr';

export interface PlotArgs {
  /** Id of the story scene: `dialogueGroupId` in the data tables. */
  groupId: number;
  music: eBackgroundMusic;
  /** Runs when the scene ends, even if the player has skipped it. */
  onEnd?: Callback | null;
  /** 1 for the scene before a stage, 2 for the scene after it. */
  kind?: number;
  stageRefId?: number;
  /** Event that is sent at the end of the scene, with the ids of the scene and the stage. */
  notification?: string;
  /** True if the player has read the scene before. */
  isSeen?: boolean;
  /** Runs after each choice of the player. The argument is the id of the line that follows. */
  onOption?: Callback | null;
}

/** Speech bubble. */
export interface Talker {
  htmlContent: Label;
}

/** Milliseconds between two letters of a text that appears letter by letter. */
const LETTER = 40;
/** Milliseconds in which a speech bubble grows to its full size. */
const POP_IN = 200;

export class PlotUtil {
  /**
   * True if a story scene is open or about to open. Check this before a tap opens one, so that a double tap doesn't
   * open two.
   */
  static get isPlaying() {
    return DialogViewManager.ins().isDialogInWaiting(['NewPlotDialog']);
  }

  /** Opens a story scene once earlier pop-ups are closed. The arguments that begin with `_` have no effect. */
  static openPlotDialogView(
    groupId: number,
    music: eBackgroundMusic,
    onEnd: Callback | null = null,
    kind = 0,
    stageRefId = 0,
    _flag = false,
    notification = '',
    _otherFlag = true,
    onOption: Callback | null = null,
  ) {
    open({ groupId, music, onEnd, kind, stageRefId, notification, onOption });
  }

  /** Opens a story scene. `isSeen` is true if the player has read it before. */
  static openPlotDialogView1(
    groupId: number,
    music: eBackgroundMusic,
    isSeen: boolean,
    onEnd: Callback | null = null,
    stageRefId = 0,
    _flag = false,
  ) {
    open({ groupId, music, isSeen, onEnd, stageRefId });
  }

  static readonly openPlotDialogView2 = PlotUtil.openPlotDialogView;

  static getGroudIdDialogueRef(groupId: number) {
    return DialogueRefMgr.it.getDialogueRefsByGroupId(groupId);
  }

  /** Returns the id of the clothes that the soulmate in a dialogue line wears, or 0 if the line shows no soulmate. */
  static getMaleClothesId({ icon }: Pick<DialogueRef, 'icon'>): number {
    const companion = Number.parseInt(icon, 10);
    if (!companion) return 0;
    const own = SoulmateProxy.re.getSoulmateInfo(companion);
    const row = SoulmateRefMgr.it.getSoulmateRefById(companion);
    return own?.clothingRefId || row?.clothingRefId || SoulmateClothingRefMgr.it.getFirstOf(companion)?.refId || 0;
  }

  // ---- text and animation of speech bubbles

  static formatHtml({ htmlContent }: Talker, color: string) {
    htmlContent.color = color;
  }

  static tweenBg(image: Image): Promise<void> {
    return new Promise((done) => {
      Tween.clearAll(image);
      image.scale.set(0.8);
      Tween.to(image, { scaleX: 1, scaleY: 1 }, POP_IN, { ease: 'backOut', complete: () => done() });
    });
  }

  /** Shows a text letter by letter. Resolves when the text is complete. */
  static typeWriter({ htmlContent }: Talker, text: string, color: string): Promise<void> {
    htmlContent.color = color;
    htmlContent.html = text;
    const { length } = htmlContent.text;
    let shown = 0;
    return new Promise((done) => {
      const type = () => {
        htmlContent.lettersShown = ++shown;
        if (shown < length) return;
        timer.clear(htmlContent, type);
        done();
      };
      timer.loop(LETTER, htmlContent, type);
    });
  }
}

function open(args: PlotArgs) {
  DialogViewManager.ins().push('NewPlotDialog', args);
}
