/** Opens and closes every screen several times, to check that nothing is left in memory. */
import { create } from '@bufbuild/protobuf';
import { expect, it, vi } from 'vitest';
import { loadTables } from '../core/testing/loadTables';
import { clock, loader, type Node, skeletonCache, stage, timer } from '../engine';
import { serveFiles } from '../engine/testing/files';
import { AppFacade } from '../framework/AppFacade';
import { EventCenter } from '../framework/EventCenter';
import { RPMgr } from '../framework/RPMgr';
import { CmdPlayerVOSchema } from '../gen/proto/player_pb';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import type { ScreenFor } from '../mg/view/common/screenArgs';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { GlobalData } from '../model/player/GlobalData';
import { PlayerData } from '../model/player/PlayerData';
import { GameProcedure } from '../model/session/GameProcedure';
import { AutoAssetMgr } from '../runtime/assets/AutoAssetMgr';
import { bootClasses } from './bootClasses';
import { featureClasses } from './featureClasses';
import { fillContexts } from './fillContexts';
import { takeClasses } from './takeClasses';
import '../testing/layouts';

const samples: Record<string, () => unknown> = Object.assign(
  {},
  ...Object.values(import.meta.glob<object>('../../sandbox/samples/*.ts', { eager: true })),
);

/** Paths of all requested pictures, by atlas. In this test, each folder of pictures is an atlas. */
const atlases: Record<string, string[]> = {};
function atlasOf(path: string) {
  const folder = /^(ui|icon)\/(.+)\/[^/]+\.png$/.exec(path);
  if (!folder) return undefined;
  const atlas = `res/atlas/${folder[1]}/${folder[2]}.atlas`;
  atlases[atlas] ??= [];
  if (!atlases[atlas].includes(path)) atlases[atlas].push(path);
  return atlas;
}

async function frames(count: number) {
  for (let frame = 0; frame < count; frame++) {
    clock.move(50);
    stage.step();
    await new Promise(setImmediate);
  }
}

const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child as Node), 1);

/** Counts everything that a closed screen may leave in memory. */
const held = () => ({
  atlases: [...loader.atlases.keys()],
  skeletons: skeletonCache.size,
  listeners: [EventCenter.ED, AppFacade.dsp, stage.hooks].flatMap((events) => events.listeners).sort(),
  timers: timer.count,
  badges: RPMgr.boundCount,
  nodes: countNodes(stage),
});

async function openAll() {
  for (const { NAME } of ViewMgr.it.registered) {
    try {
      ViewMgr.it.pushByName(NAME as ScreenFor<unknown>, await samples[NAME]?.());
    } catch (error) {
      // Some screens need a web page. `npm run shot -- --tour` tests those.
      console.warn(`${NAME} doesn't open here`, error);
    }
    await frames(5);
    ViewMgr.it.popAll();
    await frames(2);
  }
}

it("doesn't hold more in memory each time all screens are opened and closed", async () => {
  clock.hold();
  // Skips the start of the platform's SDK. Without a platform, it would fail and offer another attempt during the test.
  vi.spyOn(GameProcedure, 'sdkInit').mockReturnValue();
  vi.spyOn(loader, 'atlasOf').mockImplementation(atlasOf);
  loader.fetchFile = serveFiles(atlases);
  await loadTables();
  fillContexts();
  AutoAssetMgr.it.init();
  LayerMgr.it.init();
  ViewMgr.it.init();
  takeClasses({ ...bootClasses, ...featureClasses });
  GlobalData.player = new PlayerData(create(CmdPlayerVOSchema, { nickname: '沈云锦', level: 1, identityRefId: 1 }));
  await openAll();
  await openAll();
  const second = held();
  await openAll();
  expect(held()).toEqual(second);
});
