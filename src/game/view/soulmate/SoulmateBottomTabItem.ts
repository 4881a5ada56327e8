/**
 * Tab on the screen of a soulmate, for example for presents or clothes. Shows a different picture while it is selected.
 */
import { Image, Node, NodeEvent, type PointerEvent } from '../../../engine';

const SIZE = 112;

export class SoulmateBottomTabItem extends Node {
  override $varName = 'btnBottom';
  private readonly normal = this.addChild(new Image());
  private readonly selected = this.addChild(new Image());

  constructor(
    skins: readonly [normal: string, selected: string],
    private readonly click: (event: PointerEvent) => void,
  ) {
    super();
    this.size(SIZE, SIZE);
    for (const image of [this.normal, this.selected]) Object.assign(image, { centerX: 0, centerY: 0 });
    this.setSkin(...skins);
    this.setImgSelect(false);
    this.on(NodeEvent.Tap, this, this.click);
  }

  setSkin(normal: string, selected: string) {
    this.normal.skin = pathOf(normal);
    this.selected.skin = pathOf(selected);
  }

  setImgSelect(isSelected: boolean) {
    this.normal.visible = !isSelected;
    this.selected.visible = isSelected;
  }
}

const pathOf = (name: string) => `ui/soulmate/${name}.png`;
