/** Tests that a cached value is computed again when data that it depends on has changed, and only then. */
import { expect, it } from 'vitest';
import { GameServer } from './GameServer';
import { reckon } from './reckon';

// Total is own trees + the friend's + the guild's + the level: 1 + 2 + 3 + 1 = 7 at first. Each of
// the next four steps adds 1 to one of these, so both the total and the number of runs rise by 1.
it('computes a value again when data of any player or of the server has changed', () => {
  let now = 0;
  const server = new GameServer({ now: () => now });
  const [ning, friend] = [server.newPlayer('ning'), server.newPlayer('friend')];
  const own = server.stateOf(ning, 'garden', () => ({ trees: 1 }));
  const hers = server.stateOf(friend, 'garden', () => ({ trees: 2 }));
  const guild = server.world.state('guild', () => ({ trees: 3 }));
  let runs = 0;
  // The guild's trees and the level are read only inside the nested `shared` value, so a change to
  // them reaches `trees` through that value's new result.
  const trees = () =>
    reckon(ning, 'trees', () => {
      runs++;
      const gardens = [ning, friend].map((player) => server.stateOf(player, 'garden', () => ({ trees: 0 })));
      return (
        reckon(ning, 'shared', () => server.world.state('guild', () => ({ trees: 0 })).trees + ning.level) +
        gardens.reduce((sum, garden) => sum + garden.trees, 0)
      );
    });
  const steps = [
    () => {},
    () => own.trees++,
    () => hers.trees++,
    () => guild.trees++,
    () => ning.level++,
    () => server.stateOf(ning, 'tally', () => ({ stones: 1 })),
    () => now++,
  ];
  // `trees()` is evaluated before `runs`, so each pair includes the run that this step caused. The
  // last two steps touch data that `trees` never reads, and the count stays at 5.
  const seen = steps.map((step) => {
    step();
    return [trees(), runs];
  });
  expect(seen).toEqual([
    [7, 1],
    [8, 2],
    [9, 3],
    [10, 4],
    [11, 5],
    [11, 5],
    [11, 5],
  ]);
});

// The first step pushes `pot`, and the second changes it through the old reference, which must be
// noticed too. Item 7 is the starting value of the sum, which gives 3 + 10 = 13. `takeBack` then
// undoes both the list and the item, which leaves 0.
it('computes a value again when a stored object changes, and when a refused request restores the old data', () => {
  const server = new GameServer({ now: () => 0 });
  const ning = server.newPlayer('ning');
  const pots = () => server.stateOf<{ plants: number }[]>(ning, 'pots', () => []);
  const plants = () => reckon(ning, 'plants', () => pots().reduce((sum, pot) => sum + pot.plants, ning.items[7] ?? 0));
  pots();
  server.world.keep();
  const pot = { plants: 1 };
  const steps = [
    () => pots().push(pot),
    () => (pot.plants = 2),
    () => (pots()[0].plants = 3),
    () => (ning.items[7] = 10),
    () => server.world.takeBack(ning),
  ];
  const seen = steps.map((step) => {
    step();
    return plants();
  });
  expect(seen).toEqual([1, 2, 3, 13, 0]);
});
