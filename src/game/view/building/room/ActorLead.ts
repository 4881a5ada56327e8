/** The player's own character, who stands behind the counter of a shop in the clothes that the player has chosen. */
import { Box } from '../../../../engine';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { Actor, type ActorVO } from './Actor';

const SIZE = { width: 190, height: 310 };

export class ActorLead extends Actor {
  override readonly tall = 262;
  private readonly stand = new Box();

  constructor(vo: ActorVO) {
    super(vo);
    const { width, height } = SIZE;
    this.addChild(this.stand.size(width, height).pos(-width / 2, -height));
    this.stand.mouseEnabled = false;
    DressHelper.putFcModelWithClothes(null, this.stand, DressProxy.re.getDressClothes(), () =>
      this.vo.loadedCallback?.(this),
    );
  }

  override set actorScale(value: number) {
    const { width, height } = SIZE;
    this.stand.scale.set(value);
    this.stand.pos((-width / 2) * value, -height * value);
  }
}
