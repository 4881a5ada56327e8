/** Component that animates a speech bubble: the bubble pops up, and its text appears letter by letter or at once. */
import { Component, type Image, type Node, Tween, timer } from '../../../engine';
import { PromiseRich } from '../../../framework/PromiseRich';
import { sequence } from '../../../framework/sequence';
import { PlotUtil, type Talker } from '../../../model/plot/PlotUtil';

type TalkBox = Node &
  Talker & {
    imgStyleBg: Image;
    /** True from the beginning of a text until the bubble is cleared. */
    isDelay: boolean;
    isTalking: boolean;
  };

const COLOR = '#644b37';

export class PlotTalkBoxScript extends Component {
  declare owner: TalkBox;
  private pending: PromiseRich<true> | null = null;

  override onAwake() {
    PlotUtil.formatHtml(this.owner, COLOR);
  }

  /** Shows a text. Resolves when it is complete, and rejects if the bubble is cleared or another text begins. */
  async talk(text: string, types = true) {
    this.clearTalk();
    const { owner } = this;
    owner.isDelay = owner.isTalking = true;
    if (!types) owner.htmlContent.html = text;
    const steps = [() => PlotUtil.tweenBg(owner.imgStyleBg)];
    if (types) steps.push(() => PlotUtil.typeWriter(owner, text, owner.htmlContent.color));
    const pending = new PromiseRich(sequence(steps));
    this.pending = pending;
    await pending.promise;
    this.pending = null;
    owner.isTalking = false;
  }

  clearTalk() {
    const { owner, pending } = this;
    const { htmlContent, imgStyleBg } = owner;
    owner.isDelay = owner.isTalking = false;
    timer.clearAll(htmlContent);
    htmlContent.html = '';
    htmlContent.lettersShown = Number.POSITIVE_INFINITY;
    htmlContent.mouseThrough = true;
    Tween.clearAll(imgStyleBg);
    this.pending = null;
    pending?.reject();
  }

  override onDestroy() {
    this.clearTalk();
  }
}
