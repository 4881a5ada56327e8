/** The baskets of flowers that stand in a shop's room. */
import { Component, type Image, type Node, timer } from '../../../engine';

const BASKET = 'icon/industryDecorate/flower_01.png';

export class WidgetFlower extends Component {
  static readonly NAME = 'WidgetFlower';

  /** Its data is how many baskets there are. */
  declare owner: Node & { dataSource: number };

  override onDestroy() {
    timer.clearAll(this);
  }

  /** One picture a frame, so that the room opens without a halt. */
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
