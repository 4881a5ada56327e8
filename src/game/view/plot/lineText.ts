/** The words of a line, with the player's name in its place. */
import { ePlotTalent } from '../../../core/defs/ePlotTalent';
import { escapeMarkup } from '../../../engine';
import { GlobalData } from '../../../model/player/GlobalData';
import type { DialogueRef } from '../../../model/plot/config/DialogueRefMgr';

const PLAYER = '{player}';
const own: readonly number[] = [ePlotTalent.right, ePlotTalent.rightExclamation];
const silent: readonly number[] = [ePlotTalent.not, ePlotTalent.option];

/** As markup. */
export const withPlayer = (text: string) => text.replaceAll(PLAYER, escapeMarkup(GlobalData.player.nickname));
/** As plain text. */
export const plainWithPlayer = (text: string) => text.replaceAll(PLAYER, GlobalData.player.nickname);

/** Whose name stands over the line; none over narration. */
export function speakerOf({ talentPos, name }: Pick<DialogueRef, 'talentPos' | 'name'>) {
  const speaker = Number(talentPos);
  if (silent.includes(speaker)) return '';
  return own.includes(speaker) ? GlobalData.player.nickname : plainWithPlayer(name);
}
