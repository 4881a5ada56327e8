/** Fills its row or column with one picture several times: the stars that something has. */
import { type Box, Component, Image } from '../../../../engine';

export class StarPrefabScript extends Component {
  declare owner: Box;
  /** Of one picture, in points; 0 leaves them their own. */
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
