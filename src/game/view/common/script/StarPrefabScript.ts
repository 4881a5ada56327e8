/** Script that shows a number of stars in a row or a column, for example for the quality of clothes. */
import { type Box, Component, Image } from '../../../../engine';

export class StarPrefabScript extends Component {
  declare owner: Box;
  /** Width and height of each star in layout pixels. If 0, the stars are as large as their picture. */
  imgWidth = 0;
  max = 6;

  update(count: number, skin: string) {
    const { owner, imgWidth, max } = this;
    const shown = Math.min(count, max);
    for (const star of owner.children.slice(shown)) star.destroy();
    while (owner.children.length < shown) owner.addChild(new Image());
    for (const star of owner.children as Image[]) {
      star.skin = skin;
      if (imgWidth) star.size(imgWidth, imgWidth);
    }
  }
}
