/** Leaderboard with one selected player, whose clothes and title the screen shows beside the list. */
import { hearTaps } from '../../../core/util/listBinding';
import type { List } from '../../../engine';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { DressProxy } from '../../../model/dress/DressProxy';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { RankItem } from './item/RankItem';

export class ChosenPlace {
  private places: readonly CommonRankVO[] = [];
  private index = 0;

  /** Calls `chosen` with the selected player, or with undefined if the leaderboard is empty. */
  constructor(
    private readonly list: List,
    private readonly scoreLabel: () => string,
    private readonly chosen: (place: CommonRankVO | undefined) => void,
  ) {
    list.itemRender = RankItem;
    list.renderHandler = (cell: RankItem, index: number) => {
      cell.setData(this.places[index], this.scoreLabel());
      cell.select(index === this.index);
    };
    hearTaps(list, (index) => this.choose(index));
  }

  /** Shows a leaderboard, and selects the given index. Without `index`, the selected rank stays the same. */
  show(places: readonly CommonRankVO[], index = this.index) {
    this.places = places;
    this.list.array = [...places];
    this.choose(places[index] ? index : 0);
  }

  private choose(index: number) {
    this.index = index;
    this.list.refresh();
    this.chosen(this.places[index]);
  }

  /** Returns true if a player card is about the selected player. Other screens request player cards, too. */
  isShownOn(card: { playerId: number }) {
    return card.playerId === this.places[this.index]?.getPlayerId();
  }
}

/** Requests a player's card, or only the clothes of players whom the server controls: they have ids below 1. */
export function askForLook(place: CommonRankVO) {
  const playerId = place.getPlayerId();
  if (playerId > 0) FriendProxy.re.sendOtherPlayerDesc(playerId, place.getServerId());
  else DressProxy.re.send1916(playerId);
}
