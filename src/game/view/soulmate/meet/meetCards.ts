/** Sorts a soulmate's cards: cards in progress first, then cards that the player doesn't own, then finished cards. */
import { Compare } from '../../../../core/util/Compare';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';

const inOrder = Compare.start((card: SoulmateCardVO) => (card.isUnFinish ? 0 : 1))
  .then((card) => (card.isLock ? 1 : 0))
  .end();

export const meetCards = (soulmateRefId: number) =>
  [...(SoulmateProxy.re.getSoulmateInfo(soulmateRefId)?.cardVO ?? [])].sort(inOrder);
