/** Texts and speakers of the lines in story scenes. `{player}` in a text is replaced by the player's name. */
import { ePlotTalent } from '../../../core/defs/ePlotTalent';
import { escapeMarkup } from '../../../engine';
import { GlobalData } from '../../../model/player/GlobalData';
import type { DialogueRef } from '../../../model/plot/config/DialogueRefMgr';

const PLAYER = '{player}';
const own: readonly number[] = [ePlotTalent.right, ePlotTalent.rightExclamation];
const silent: readonly number[] = [ePlotTalent.not, ePlotTalent.option];

/** Inserts the player's name into a text with HTML tags. */
export const withPlayer = (text: string) => text.replaceAll(PLAYER, escapeMarkup(GlobalData.player.nickname));
/** Inserts the player's name into a plain text. */
export const plainWithPlayer = (text: string) => text.replaceAll(PLAYER, GlobalData.player.nickname);

/** Returns the speaker's name, or an empty text for choices and for lines that nobody speaks. */
export function speakerOf({ talentPos, name }: Pick<DialogueRef, 'talentPos' | 'name'>) {
  const speaker = Number(talentPos);
  if (silent.includes(speaker)) return '';
  return own.includes(speaker) ? GlobalData.player.nickname : plainWithPlayer(name);
}
