/** Measures how long slow screens take to open, compared with a simple screen. */
import { measured } from './support/inClient';

const goals = {
  TalentInfoView: 11,
  TalentBattleInfoDialog: 12,
  MainlineMapView: 15,
  GuildMainView: 5,
  ChatDialogView: 6,
  TaskView: 9,
};

export const figures = () =>
  measured('/bench/openings/openings.ts', async ({ openings }: typeof import('./openings/openings')) => {
    const times = await openings();
    const plain = times.get('EmailView')!;
    return Object.entries(goals).map(([name, goal]) => ({
      name: `opening ${name} against a plain page`,
      ratio: times.get(name)! / plain,
      goal,
    }));
  });
