/** Tests the character that shows another player's outfits. */
import { expect, it } from 'vitest';
import { game } from '../../../../testing/game';
import { OutfitStand } from './OutfitStand';

it('shows the first outfit if there is no favourite and no outfit at the current index', async () => {
  await game();
  const outfits = [1, 2, 3].map((index) => ({ index, name: `${index}`, look: { clothingRefId: [506004] } }));
  const stand = new OutfitStand();
  // The first pass finds favourite 3 at index 2. The second list holds one outfit and no favourite
  // 9, so index 2 points at nothing and `setOutfits` falls back to index 0.
  const shown = [3, 9].map((favorite, at) => {
    stand.setOutfits(outfits.slice(0, at ? 1 : 3) as never, favorite);
    return stand.outfit?.name;
  });
  stand.destroy();
  expect(shown).toEqual(['3', '1']);
});
