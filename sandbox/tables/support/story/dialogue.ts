/**
 * Reads dialogues that are written like a play. Each line has a speaker, "：" and a text; "！" instead of "：" makes it an
 * exclamation. The speaker "旁白" is the narrator, and "我" is the player.
 * 【shop】 changes the background. 【物 letter】 shows a picture of a thing beside the next line.
 * "？" lets the player choose. Lines that begin with 1、 or 2、 belong to the first or the second choice.
 */
import { ePlotTalent } from '../../../../src/core/defs/ePlotTalent';
import type { DialogueRef } from '../../../../src/model/plot/config/DialogueRefMgr';
import { castOf } from './cast';

const blank: Omit<DialogueRef, 'dialogueId' | 'dialogueGroupId'> = {
  next: 0,
  name: '',
  desc: '',
  clothId: '',
  optionIds: '',
  optionCountList: [],
  talentPos: ePlotTalent.not,
  exclamationStyle: 0,
  exclamationIsShock: 0,
  iconType: 0,
  icon: '',
  iconFace: '',
  iconInMove: '',
  iconOutMove: 0,
  bg: '',
  bgInMove: '',
  bgWaitMove: '',
  specialEffectsType: 0,
  specialEffects: '',
  specialEffectParam: '',
  isGoods: 0,
  goodsEnd: 0,
  goods: '',
  bgm: '',
  sound1: '',
  sound2: '',
};

const FADE_IN = '2';
const [PORTRAIT, HEROINE, COMPANION] = [1, 2, 3];
/** Animations with which characters enter: the player from the right, all others from the left. */
const [FROM_LEFT, FROM_RIGHT] = ['4_0_0', '5_0_0'];
/** Default background music of dialogues: sound 1 in a loop, without a delay, at 80 % volume. */
const MUSIC = '1_1_0_80';

const command = /^【(\S+?)(?: (\S+))?】$/;
const line = /^(?:([12])、)?(.+?)([：！])(.+)$/;

/** Returns the data rows of a dialogue. */
export function dialogue(groupId: number, text: string, music = MUSIC): DialogueRef[] {
  const rows: DialogueRef[] = [];
  /** For each data row, the choice after which it is shown: 1 or 2, or 0 if it is shown after both choices. */
  const branches: number[] = [];
  let place = '';
  let isNewPlace = false;
  let thing = '';
  let last = '';
  const add = (branch: number, fields: Partial<DialogueRef>) => {
    rows.push({
      ...blank,
      dialogueId: groupId * 100 + rows.length + 1,
      dialogueGroupId: groupId,
      bg: place,
      bgInMove: isNewPlace ? FADE_IN : '',
      bgm: music,
      ...(thing && { isGoods: 1, goodsEnd: 1, goods: `1_${thing}` }),
      ...fields,
    });
    branches.push(branch);
    isNewPlace = false;
    thing = '';
  };
  for (const source of text.trim().split('\n')) {
    const words = source.trim();
    const [, what, which] = command.exec(words) ?? [];
    if (what === '物') {
      thing = which;
    } else if (what) {
      place = what;
      isNewPlace = true;
      last = '';
    } else if (words.startsWith('？')) {
      add(0, { talentPos: ePlotTalent.option, optionCountList: words.slice(1).split('／') });
    } else {
      const parts = line.exec(words);
      if (!parts) throw new Error(`dialogue ${groupId} has a line without a speaker: ${words}`);
      const [, branch, speaker, mark, desc] = parts;
      add(Number(branch ?? 0), { ...spoken(speaker, mark === '！'), ...entry(speaker, last), desc });
      if (speaker !== '旁白') last = speaker;
    }
  }
  return link(rows, branches);
}

function spoken(speaker: string, isLoud: boolean): Partial<DialogueRef> {
  if (speaker === '旁白') return {};
  const isMe = speaker === '我';
  const { portrait = '', companion = '' } = isMe ? {} : castOf(speaker);
  const [quiet, loud] = isMe
    ? [ePlotTalent.right, ePlotTalent.rightExclamation]
    : [ePlotTalent.left, ePlotTalent.leftExclamation];
  return {
    talentPos: isLoud ? loud : quiet,
    exclamationIsShock: Number(isLoud),
    name: isMe ? '' : speaker,
    iconType: isMe ? HEROINE : companion ? COMPANION : PORTRAIT,
    icon: portrait || companion,
  };
}

function entry(speaker: string, last: string): Partial<DialogueRef> {
  if (speaker === '旁白' || speaker === last) return {};
  return { iconInMove: speaker === '我' ? FROM_RIGHT : FROM_LEFT };
}

/** Links each line of a dialogue to the next one. Lines that belong to the other choice are skipped. */
function link(rows: DialogueRef[], branches: readonly number[]) {
  const nextOf = (from: number, branch: number) =>
    rows.find((_, index) => index > from && (branches[index] === branch || !branches[index]))?.dialogueId ?? 0;
  for (const [index, row] of rows.entries()) {
    if (row.talentPos === ePlotTalent.option) {
      row.optionIds = row.optionCountList.map((_, choice) => nextOf(index, choice + 1)).join(',');
    } else {
      row.next = nextOf(index, branches[index]);
    }
  }
  return rows;
}
