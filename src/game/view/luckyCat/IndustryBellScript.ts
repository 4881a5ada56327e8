/** Bells on the floor of a player's shop. Players tap them to collect them for the shop's lucky cat. */
import { Component, Image, type Node, NodeEvent, Tween } from '../../../engine';
import { LuckyCatRefMgr } from '../../../model/building/config/LuckyCatRefMgr';
import { LuckyCatProxy } from '../../../model/building/LuckyCatProxy';
import { ItemVO } from '../../../model/item/ItemVO';

type Data = readonly [buildingRefId: number, places: readonly number[]];

const SIZE = 60;
/**
 * Returns a bell's position as a fraction of the room's width or height. `place` is the number of the bell. `step`
 * keeps the bells apart.
 */
const spread = (place: number, step: number) => 0.15 + 0.7 * ((place * step) % 1);

export class IndustryBellScript extends Component {
  static readonly NAME = 'IndustryBellScript';

  declare owner: Node & { dataSource: Data };
  private readonly bells = new Map<number, Image>();

  flush() {
    const [buildingRefId, places] = this.owner.dataSource;
    for (const [place, bell] of this.bells) {
      if (places.includes(place)) continue;
      bell.destroy();
      this.bells.delete(place);
    }
    for (const place of places) if (!this.bells.has(place)) this.lay(buildingRefId, place);
  }

  private lay(buildingRefId: number, place: number) {
    const { owner } = this;
    const item = LuckyCatRefMgr.it.getBuildingCatRef(buildingRefId)?.levelItemId;
    if (!item) return;
    const bell = owner.addChild(new Image(new ItemVO(item, 1).getItemIcon()));
    bell.size(SIZE, SIZE);
    bell.pos(owner.width * spread(place, 0.618), owner.height * spread(place, 0.755));
    bell.on(NodeEvent.Tap, this, () => {
      // The bell disappears when the server confirms the request. If the request fails, the bell can be tapped again.
      LuckyCatProxy.re.sendBuildingBellReward(buildingRefId, place);
    });
    Tween.from(bell, { alpha: 0, y: bell.y - 40 }, 400);
    this.bells.set(place, bell);
  }
}
