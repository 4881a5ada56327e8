/** Loading bar of the login screen. It moves to the end of each loading stage, at the speed that the stage sets. */
import { Tween, timer } from '../../../engine';
import type { LoginViewUI } from '../../../gen/ui/ui/login/LoginViewUI';
import type { LoadProgress } from '../../../runtime/assets/LoadManager';

/** Milliseconds in which the bar completes the previous stage if the next one begins early. */
const CATCH_UP = 300;

export class LoadingBar {
  /** Progress that the bar shows, from 0 to 1. */
  value = 0;
  private target = 0;
  private readonly length: number;

  constructor(
    private readonly view: Pick<LoginViewUI, 'pbLoading2' | 'boxJdt' | 'lbLoading'>,
    private readonly onFull: () => void,
  ) {
    this.length = view.pbLoading2.width;
  }

  start() {
    this.value = this.target = 0;
    timer.frameLoop(1, this, this.draw);
    this.draw();
  }

  stop() {
    Tween.clearAll(this);
    timer.clear(this, this.draw);
  }

  showText(text: string) {
    this.view.lbLoading.text = `[${text}]`;
  }

  moveTo({ value, duration, tips, finish }: LoadProgress) {
    this.showText(tips);
    Tween.clearAll(this);
    const last = this.target;
    this.target = value;
    const go = () => Tween.to<LoadingBar>(this, { value }, duration, { complete: () => finish && this.onFull() });
    if (last && last !== value) Tween.to<LoadingBar>(this, { value: last }, CATCH_UP, { complete: go });
    else go();
  }

  private draw() {
    const { pbLoading2, boxJdt } = this.view;
    const reached = this.length * this.value;
    pbLoading2.width = reached;
    boxJdt.x = pbLoading2.x + reached;
  }
}
