/** A soulmate's cards as they stand in the grid and follow each other: what is left to do comes first, and in it her own. */
import { Compare } from '../../../../core/util/Compare';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';

const inOrder = Compare.start((card: SoulmateCardVO) => (card.isUnFinish ? 0 : 1))
  .then((card) => (card.isLock ? 1 : 0))
  .end();

export const meetCards = (soulmateRefId: number) =>
  [...(SoulmateProxy.re.getSoulmateInfo(soulmateRefId)?.cardVO ?? [])].sort(inOrder);
