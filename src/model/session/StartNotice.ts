/** A line over whatever stands on the stage that says what the start waits for; it needs no screen, file or font. */
import { type Callback, Label, NodeEvent, runCallback, stage } from '../../engine';
import { single } from '../../framework/single';

export class StartNotice {
  static get it() {
    return single(this);
  }

  private line: Label | null = null;
  private onTap: Callback | undefined;

  /** Shows a text; a tap on it runs the callback. */
  show(text: string, onTap?: Callback) {
    this.onTap = onTap;
    this.line ??= this.newLine();
    this.line.text = text;
  }

  hide() {
    this.line?.destroy();
    this.line = null;
  }

  private newLine() {
    const line = new Label();
    Object.assign(line, { name: 'startNotice', font: 'sans-serif', fontSize: 30, color: '#f6e7c6' });
    Object.assign(line, {
      stroke: 6,
      strokeColor: '#1b1410',
      padding: '24,60,24,60',
      centerX: 0,
      bottom: 40,
      zOrder: 1000,
    });
    line.on(NodeEvent.Tap, this, () => runCallback(this.onTap));
    return stage.addChild(line);
  }
}
