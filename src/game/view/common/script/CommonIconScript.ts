/** Turns a node into a button with an icon and a name below it. Call `setData` to set both and the action for taps. */
import { type Callback, Component, Image, Label, NodeEvent, runCallback } from '../../../../engine';

const SIZE = 88;
const NAME = { fontSize: 22, color: '#fff3d6', stroke: 4, strokeColor: '#5a2a12', align: 'center', left: 0, right: 0 };

export class CommonIconScript extends Component {
  private readonly icon = new Image();
  private readonly text = new Label();
  private action: Callback | null = null;

  override onAwake() {
    Object.assign(this.icon, { width: SIZE, height: SIZE, centerX: 0 });
    Object.assign(this.text, { ...NAME, bottom: 0 });
    this.owner.addChild(this.icon, this.text);
    this.owner.on(NodeEvent.Tap, this, () => this.action && runCallback(this.action));
  }

  setData(text: string, icon: string, action: Callback | null = null) {
    this.text.text = text;
    this.icon.skin = icon;
    this.action = action;
  }
}
