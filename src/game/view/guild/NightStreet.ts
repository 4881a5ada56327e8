/**
 * Shows the characters of guild members in the street where they meet on the night tour (夜游). Renders only those on the
 * screen.
 */
import type { Node } from '../../../engine';
import type { CmdGuildNoctivagantPlayerVO } from '../../../gen/proto/guildNoctivagant_pb';
import { GuildNoctivagantPlayerItem } from './item/GuildNoctivagantPlayerItem';
import { nightPlaces } from './nightPlaces';

/** Width of the part of the street that is on the screen. */
const PAGE = 750;

export class NightStreet {
  private readonly figures = new Map<number, GuildNoctivagantPlayerItem>();

  /** `street` is the node that scrolls. `ground` is the layer in it that contains the characters. */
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

  /** Adds the characters that are on the screen now, and removes all others. */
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
