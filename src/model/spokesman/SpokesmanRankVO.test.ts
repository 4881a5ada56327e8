/** Tests the leaderboard of the wealthiest players, which is loaded page by page. */
import { create } from '@bufbuild/protobuf';
import { expect, it } from 'vitest';
import { CmdSpokesmanRankRowSchema } from '../../gen/proto/spokesman_pb';
import { SpokesmanRankVO } from './SpokesmanRankVO';

const rows = (...ids: number[]) =>
  ids.map((playerId) => create(CmdSpokesmanRankRowSchema, { playerInfo: { playerId } }));

it('loads one page at a time until a page is empty, and lists each player once', async () => {
  const asked: number[] = [];
  const pages = [rows(1, 2), rows(2, 3), rows()];
  const rank = new SpokesmanRankVO(async ({ index }) => {
    asked.push(index);
    return { playerInfo: pages[index - 1] };
  });
  // The second call starts while the first still waits, so it returns false and sends no request.
  const came = await Promise.all([rank.more(), rank.more()]);
  // These calls load page 2, then the empty page 3, which sets the next page to 0, so the last one
  // asks for nothing.
  for (const _ of [1, 2, 3]) await rank.more();
  expect([came, asked]).toEqual([
    [true, false],
    [1, 2, 3],
  ]);
  expect(rank.playerInfo.map(({ playerInfo }) => playerInfo?.playerId)).toEqual([1, 2, 3]);
});

it('loads a page again if the first request failed', async () => {
  let fails = true;
  const rank = new SpokesmanRankVO(async () => {
    if (fails) throw new Error('no connection');
    return { playerInfo: rows(1) };
  });
  // The error reaches the caller, but the page number stays 1 and the busy flag is reset, so the
  // next call asks for page 1 again.
  await rank.more().catch(() => {});
  fails = false;
  await rank.more();
  expect(rank.playerInfo).toHaveLength(1);
});
