/**
 * Script that shows the flower baskets inside a player's shop. They are presents from others, and increase the income.
 */
import { Component, type Image, type Node, timer } from '../../../engine';

const BASKET = 'icon/industryDecorate/flower_01.png';

export class WidgetFlower extends Component {
  static readonly NAME = 'WidgetFlower';

  /** `dataSource` is the number of flower baskets in the shop. */
  declare owner: Node & { dataSource: number };

  override onDestroy() {
    timer.clearAll(this);
  }

  /** Adds one picture in each frame, so that the shop opens smoothly. */
  flush() {
    const { owner } = this;
    timer.clearAll(this);
    owner.children.forEach((_, index) => {
      const place = owner.getChildByName<Image>(`flower_${index + 1}`);
      if (!place) return;
      if (index >= owner.dataSource) place.skin = '';
      else timer.frameOnce(index + 1, this, () => Object.assign(place, { skin: BASKET }), undefined, false);
    });
  }
}
