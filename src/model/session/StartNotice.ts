/**
 * Message that covers the screen during startup, for example about a bad connection. It can be shown before any of the
 * game's files have loaded.
 */
import { type Callback, Label, NodeEvent, runCallback, stage } from '../../engine';
import { single } from '../../framework/single';

export class StartNotice {
  static get it() {
    return single(this);
  }

  private text: Label | null = null;

  /** Shows a text. If there is a callback, a tap anywhere on the screen runs it. */
  show(text: string, onTap?: Callback) {
    this.hide();
    this.text = newText(onTap ? `${text}\n点击画面重试` : text);
    if (onTap) this.text.on(NodeEvent.Tap, this, () => runCallback(onTap));
  }

  hide() {
    this.text?.destroy();
    this.text = null;
  }
}

/** Creates a text field that covers the whole screen. The text is at its lower edge. */
function newText(text: string) {
  const label = new Label(text);
  Object.assign(label, { font: 'sans-serif', fontSize: 30, color: '#f6e7c6', stroke: 6, strokeColor: '#1b1410' });
  Object.assign(label, { align: 'center', valign: 'bottom', leading: 12, padding: '0,0,64,0' });
  Object.assign(label, { name: 'startNotice', left: 0, right: 0, top: 0, bottom: 0, zOrder: 1000 });
  return stage.addChild(label);
}
