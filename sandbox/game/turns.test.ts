/** Tests the weeks in which timed activities are open: activities that link to each other must be open together. */
import { expect, it } from 'vitest';
import { GetAwayRefMgr } from '../../src/core/config/GetAwayRefMgr';
import { Day } from '../../src/core/defs/Constants';
import { ActivityEntry } from '../../src/model/activity/ActivityEntry';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import { game } from '../../src/testing/game';
import { encoreTables } from '../tables/clothingReturn';
import { type Round, rounds } from './activities';
import { GameServer } from './GameServer';

/** Returns true if a data table, given as JSON, contains the ID of this feature. */
const namesFunction = (text: string, fnId: number) => new RegExp(`"fn(Ref)?[iI]d":"?${fnId}\\b`).test(text);

it('never links from a timed activity to a feature that is closed at that time', async () => {
  await game();
  // Without `takesTurns`, all activities would be open from the first day, and no link could fail.
  // The 21 days cover the three lists in `weeks` once.
  const town = new GameServer({ takesTurns: true });
  const missed = new Set<string>();
  for (let day = 0; day < 21; day++, town.ahead(Day)) {
    // Cuts the number off the end of the activity's ID, so that the same broken link found on
    // several days is reported once.
    const now = rounds(town).map(({ activityId, activity }: Round) => {
      return { name: activityId.replace(/_\d+$/, ''), kind: activity.type, text: JSON.stringify(activity.tables) };
    });
    /** Returns true if a feature is open now. Features that don't belong to a timed activity are always open. */
    const isThere = (fnId: number) => {
      // If an activity has just one feature, it is enough that an activity of its kind is running.
      // If it has several, the tables of the running one must name this feature.
      const place = ActivityEntry.of(fnId)?.place;
      const all = now.filter(({ kind }) => kind === place?.kind);
      return !place || all.some(({ text }) => place.functions.length === 1 || namesFunction(text, fnId));
    };
    const contests = now.filter(({ kind }) => kind === CmdEnumActivityType.kfRankActivity).map(({ text }) => text);
    const hasEncore = now.some(({ kind }) => kind === CmdEnumActivityType.EncoreActivity);
    for (const { name, text } of now) {
      for (const [, jump] of text.matchAll(/"targetLocation":"?(\d+)/g)) {
        const fnId = GetAwayRefMgr.it.getGetAwayRefById(jump)?.jumpClass;
        if (fnId && !isThere(fnId)) missed.add(`${name} links to the feature ${fnId}, which is closed`);
      }
      // Skips the ID 0. The search relies on `refId` being the first key of the contest's first
      // row, and the comma after it keeps board 1 from matching board 12.
      for (const [, board] of text.matchAll(/"kfRefId":([1-9]\d*)/g))
        if (!contests.some((contest) => contest.includes(`"kfRankActivityConfigRef":[{"refId":${board},`)))
          missed.add(`${name} counts for the cross-server contest ${board}, which is closed`);
      const isReturning = encoreTables.clothingReturnRef.some(({ fnId }) => namesFunction(text, fnId));
      // The rerun itself is exempt, since its own tables may name these features.
      if (isReturning && !hasEncore && name !== 'encore')
        missed.add(`${name} can only be opened from the clothing rerun, which is closed`);
    }
    const parts = hasEncore ? encoreTables.clothingReturnConfigRef : [];
    for (const { refId, activityType } of parts) {
      const returning = encoreTables.clothingReturnRef.filter(({ type }) => type === refId);
      // One open feature is enough for a part that lists features. A part without any is matched
      // by its activity type.
      const isOn = returning.length
        ? returning.some(({ fnId }) => isThere(fnId))
        : now.some(({ kind }) => kind === activityType);
      if (!isOn) missed.add(`the clothing rerun links to its part ${refId}, which is closed`);
    }
  }
  // Comparing the list instead of its size makes a failure print each broken link.
  expect([...missed]).toEqual([]);
});
