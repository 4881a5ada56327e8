/** Tests the script that shows a player's character. */
import { expect, it, vi } from 'vitest';
import { Box, stage } from '../../../../engine';
import { ViewTipsHelper } from '../../../../mg/view/tips/ViewTipsHelper';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { game } from '../../../../testing/game';
import { PlayerShowScript } from './PlayerShowScript';

it('shows the player who was requested last, and ignores the reply about the previous player', async () => {
  const { player, server } = await game();
  const [first, last] = [await server.join('first'), await server.join('last')];
  const put = vi.spyOn(DressHelper, 'putModelWithClothes');
  const places = [stage.addChild(new Box()), stage.addChild(new Box())];
  const [figure, other] = places.map((place) => ViewTipsHelper.regScript(place, PlayerShowScript));
  // Both requests go out before any reply is handled, so the reply about `first` finds the script
  // already set to `last`.
  for (const { id } of [first, last]) figure?.update(id);
  other?.update(player.id);
  await player.wait(100);
  // The player's own figure, in place 1, is drawn at once without a request. Place 0 follows when
  // the reply about `last` comes; a second 0 would mean that the reply about `first` was drawn
  // too.
  expect(put.mock.calls.map(([place]) => places.indexOf(place as Box))).toEqual([1, 0]);
});
