/** The rows of a board, of which one is chosen: whose look and title the screen shows beside them. */
import { hearTaps } from '../../../core/util/listBinding';
import type { List } from '../../../engine';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { DressProxy } from '../../../model/dress/DressProxy';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { RankItem } from './item/RankItem';

export class ChosenPlace {
  private places: readonly CommonRankVO[] = [];
  private index = 0;

  /** The screen hears whom she chooses; nobody, on an empty board. */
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

  /** The same place stays chosen, if no other is named and it still stands there. */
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

  /** Cards that others asked for are about somebody else. */
  isShownOn(card: { playerId: number }) {
    return card.playerId === this.places[this.index]?.getPlayerId();
  }
}

/** Players have a card; whom the town made up has clothes only. */
export function askForLook(place: CommonRankVO) {
  const playerId = place.getPlayerId();
  if (playerId > 0) FriendProxy.re.sendOtherPlayerDesc(playerId, place.getServerId());
  else DressProxy.re.send1916(playerId);
}
