/** The members on the night tour, each at her place in the lit street. Who is out of sight costs nothing. */
import type { Node } from '../../../engine';
import type { CmdGuildNoctivagantPlayerVO } from '../../../gen/proto/guildNoctivagant_pb';
import { GuildNoctivagantPlayerItem } from './item/GuildNoctivagantPlayerItem';
import { nightPlaces } from './nightPlaces';

/** What the screen shows of the street at once. */
const PAGE = 750;

export class NightStreet {
  private readonly figures = new Map<number, GuildNoctivagantPlayerItem>();

  /** The street moves past the screen; the members stand on its ground. */
  constructor(
    private readonly street: Node,
    private readonly ground: Node,
  ) {}

  show(players: readonly CmdGuildNoctivagantPlayerVO[]) {
    const walkers = players.filter(({ sort }) => nightPlaces[sort - 1]);
    for (const [playerId, figure] of this.figures) {
      if (walkers.some((player) => player.playerId === playerId)) continue;
      figure.destroy();
      this.figures.delete(playerId);
    }
    for (const player of walkers) (this.figures.get(player.playerId) ?? this.place(player)).setData(player);
    this.showInSight();
  }

  private place({ playerId, sort }: CmdGuildNoctivagantPlayerVO) {
    const [x, y] = nightPlaces[sort - 1];
    const figure = new GuildNoctivagantPlayerItem();
    figure.pos(x - figure.width / 2, y - figure.height);
    figure.zOrder = y;
    this.figures.set(playerId, figure);
    return figure;
  }

  /** Only who is to be seen stands there at all. */
  showInSight() {
    const left = -this.street.x;
    for (const figure of this.figures.values()) {
      const isInSight = figure.x + figure.width > left && figure.x < left + PAGE;
      if (isInSight === !!figure.parent) continue;
      if (isInSight) this.ground.addChild(figure);
      else this.ground.removeChild(figure);
    }
  }

  clear() {
    for (const figure of this.figures.values()) figure.destroy();
    this.figures.clear();
  }
}
