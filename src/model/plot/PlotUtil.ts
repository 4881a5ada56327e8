/** Opens dialogues, and has what their boxes share. */
import type { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { type Callback, type Image, type Label, Tween, timer } from '../../engine';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { SoulmateRefMgr } from '../soulmate/config/SoulmateRefMgr';
import { SoulmateProxy } from '../soulmate/SoulmateProxy';
import { type DialogueRef, DialogueRefMgr } from './config/DialogueRefMgr';
import { SoulmateClothingRefMgr } from './config/SoulmateClothingRefMgr';

export interface PlotArgs {
  groupId: number;
  music: eBackgroundMusic;
  /** Runs once the dialogue has ended, in whichever way. */
  onEnd?: Callback | null;
  /** 1 begins a level, 2 ends it. */
  kind?: number;
  stageRefId?: number;
  /** Raised at the end with the group and the stage. */
  notification?: string;
  /** She has read it before. */
  isSeen?: boolean;
  /** Runs with the line that each choice leads to. */
  onOption?: Callback | null;
}

/** A box that speaks. */
export interface Talker {
  htmlContent: Label;
}

const LETTER = 40;
const POP_IN = 200;

export class PlotUtil {
  /** One is on its way, or is being read: the second half of the double tap that asked for it begins no other. */
  static get isPlaying() {
    return DialogViewManager.ins().isDialogInWaiting(['NewPlotDialog']);
  }

  /** It waits for the pop-ups before it. */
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

  /** One that may be watched again. */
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

  /** What the companion of a line wears; 0 for nobody. */
  static getMaleClothesId({ icon }: Pick<DialogueRef, 'icon'>): number {
    const companion = Number.parseInt(icon, 10);
    if (!companion) return 0;
    const own = SoulmateProxy.re.getSoulmateInfo(companion);
    const row = SoulmateRefMgr.it.getSoulmateRefById(companion);
    return own?.clothingRefId || row?.clothingRefId || SoulmateClothingRefMgr.it.getFirstOf(companion)?.refId || 0;
  }

  // ---- boxes that speak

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

  /** Resolves when the last letter stands. */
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
