/** Tests that the game continues if only the file server fails. Animated effects are missing then. */
import { create } from '@bufbuild/protobuf';
import { afterEach, expect, it } from 'vitest';
import { clock, loader, timer } from '../engine';
import { LineError } from '../engine/assets/fetchFile';
import { CmdClothingBattleInfoSchema } from '../gen/proto/clothing_pb';
import { CmdGuildNoctivagantClothingBattleRspMsgSchema } from '../gen/proto/guildNoctivagant_pb';
import { DressUtil } from '../model/dress/DressUtil';
import { game } from '../testing/game';
import type { TestPlayer } from '../testing/TestPlayer';
import { followVersions } from './fileLists';

type Answer = (url: string) => Promise<never> | undefined;

/** Decides how a requested file fails. If it returns undefined, the file loads. */
let trouble: Answer = () => undefined;
let player: TestPlayer;

const lost = () => Promise.reject(new LineError());
const silence: Answer = () => new Promise((_, reject) => timer.once(20_000, {}, () => reject(new LineError())));
const refusal: Answer = (url) => (/\.(ani|atlas|sk)$/.test(url) ? lost() : undefined);

/**
 * Makes requests for files fail, as `how` decides for each file. The list of existing files still contains them all, so
 * that the client does request them.
 */
function breakFiles(how: Answer) {
  trouble = how;
  const { fetchFile } = loader;
  const isList = (path: string) => path.startsWith('version.json');
  const versions = new Proxy({}, { has: (_, path) => !isList(String(path)), get: (_, path) => path });
  Object.assign(loader, { versions, patience: 20 });
  followVersions();
  loader.fetchFile = async (...file) => {
    await trouble(file[0]);
    return isList(file[0]) ? versions : fetchFile(...file);
  };
}

/** Waits until all delayed files have loaded or failed. */
afterEach(async () => {
  trouble = () => undefined;
  await player.wait(60_000);
  Object.assign(loader, { versions: {}, patience: 0, renewVersions: undefined });
});

/** Returns how many seconds pass until the condition is true. Gives up after a minute. */
async function secondsUntil(isSo: () => boolean) {
  const begin = clock.now();
  while (!isSo() && clock.now() - begin < 60_000) await player.wait(500);
  return (clock.now() - begin) / 1000;
}

const scoreInfo = [{ styleRefId: 1, score: 12n }];
const verdict = create(CmdClothingBattleInfoSchema, { star: 2, scoreInfo });
const nightTour = create(CmdGuildNoctivagantClothingBattleRspMsgSchema, { scoreInfo });

it.each([
  ['a file server that never answers', silence],
  ['missing effect files', refusal],
])('shows a new pet, the contest results and the end of the opening within seconds despite %s', async (_, how) => {
  ({ player } = await game({ open: 'PetLotteryView', player: { level: 30 } }));
  breakFiles(how);
  await player.tap('btnOne');
  expect(await secondsUntil(() => player.screen === 'PetLotteryDetailDialog')).toBeLessThan(10);
  DressUtil.openDressResultView(4, verdict, []);
  expect(await secondsUntil(() => player.sees('btnNext'))).toBeLessThan(6);
  await player.wait(1000);
  expect(['boxRank1', 'boxRank2', 'boxRank3'].map((sign) => player.find(sign).gray)).toEqual([true, false, false]);
  await player.open('GuildNoctivagantDressResultView', [nightTour]);
  expect(await secondsUntil(() => player.sees('boxUI'))).toBeLessThan(6);
  await player.open('OpeningView2');
  expect(await secondsUntil(() => player.screen !== 'OpeningView2')).toBeLessThan(6);
});
