/** Measures how long it takes to open slow screens and to draw their first frame. */
import '../../src/engine/testing/headless';
import { addGuild, enter } from '../../sandbox/game/guilds';
import { newTalent, staffOf } from '../../sandbox/game/talents';
import { table } from '../../sandbox/tables';
import type { ClothingRef } from '../../src/core/config/ClothingRefMgr';
import { eItem } from '../../src/core/defs/eItem';
import { clock, stage } from '../../src/engine';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import type { TalentRef } from '../../src/model/talent/config/TalentRefMgr';
import { game } from '../../src/testing/game';
import { quickestOf } from '../support/inTurns';

const TURNS = 15;
const TALENTS = 40;
const FRAME = 20;
const TALENT = 900001;

/** A simple screen for comparison, followed by slow screens. Some need arguments. */
const screens: readonly [name: string, args?: unknown][] = [
  ['EmailView'],
  ['TalentInfoView'],
  ['TalentBattleInfoDialog', [TALENT]],
  ['MainlineMapView'],
  ['GuildMainView'],
  ['ChatDialogView'],
  ['TaskView'],
];

/**
 * Returns how many milliseconds each screen takes to open, by its name. The player owns all clothes, which makes it
 * slower to calculate the strength of talents.
 */
export async function openings() {
  const clothes = table<ClothingRef>('ClothingRef').map(({ refId }) => [refId, 1]);
  const items = { [eItem.GOLD]: 1e6, ...Object.fromEntries(clothes) };
  const { player, server } = await game({ player: { level: 20, items } });
  const { talents } = staffOf(server, player.record);
  const others = table<TalentRef>('TalentRef').filter(({ talentId }) =>
    talents.every((own) => own.talentRefId !== talentId),
  );
  for (const { talentId } of others.slice(0, TALENTS)) talents.push(newTalent(talentId));
  enter(server, addGuild(server, { name: '双桨社', serverId: player.record.serverId }), player.record, 1);
  await player.leave();
  await player.enter('tester');
  const opening =
    ([name, args]: (typeof screens)[number]) =>
    async () => {
      const start = performance.now();
      ViewMgr.it.pushByName(name as 'EmailView', args as undefined);
      clock.move(FRAME);
      stage.step();
      const time = performance.now() - start;
      if (!ViewMgr.it.getMediator(name)) throw new Error(`${name} isn't open`);
      await player.wait(500);
      ViewMgr.it.popByName(name);
      await player.wait(500);
      return time;
    };
  const times = await quickestOf(TURNS, ...screens.map(opening));
  return new Map(screens.map(([name], index) => [name, times[index]]));
}
