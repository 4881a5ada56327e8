/** The lines of all dialogues. Those of the story come in a file for ten chapters, those of companions' cards in one of their own. */
import { RefFiles } from '../../../core/config/RefFiles';
import { RefLoader } from '../../../core/config/RefLoader';
import type { ePlotTalent } from '../../../core/defs/ePlotTalent';
import { single } from '../../../framework/single';
import { SysLog } from '../../../runtime/log/loggers';
import { chapterGroup } from '../../mainline/config/chapterGroup';
import { StageRefMgr } from '../../mainline/config/StageRefMgr';

/** One line. Fields that hold several values join them as said; an empty text means nothing. */
export interface DialogueRef {
  dialogueId: number;
  /** The line that follows, 0 at the end. */
  next: number;
  /** The scene that the line belongs to. */
  dialogueGroupId: number;
  name: string;
  /** May hold font tags; "{player}" stands for her name. */
  desc: string;
  /** What the heroine wears, by commas. */
  clothId: string;
  /** Where each choice leads, by commas, and what the choices say. */
  optionIds: string;
  optionCountList: string[];
  /** Who speaks. */
  talentPos: ePlotTalent | string;
  /** 2 draws an exclamation in falling sizes. */
  exclamationStyle: number;
  /** 1 shakes once, 2 until the line ends. */
  exclamationIsShock: number;
  /** 0 nobody, 1 a portrait, 2 the heroine, 3 a companion. */
  iconType: number;
  icon: string;
  /** A garment for the heroine's face, or a companion's motion. */
  iconFace: string;
  /** Moves by "#", each a kind and two numbers by "_". */
  iconInMove: string;
  /** 1 leaves to the right, 2 to the left. */
  iconOutMove: number;
  bg: string;
  bgInMove: string;
  bgWaitMove: string;
  /** 1 below the figures, 2 above the frame. */
  specialEffectsType: number;
  specialEffects: string;
  /** As JSON. */
  specialEffectParam: string;
  /** Pictures of things: 1 in the middle, 2 below it. */
  isGoods: number;
  /** 1 fades them out. */
  goodsEnd: number;
  /** By commas, each an order and a name by "_". */
  goods: string;
  /** Id, 1 to repeat, delay and per cent of volume, by "_". */
  bgm: string;
  sound1: string;
  sound2: string;
}

type Lines = Map<number, DialogueRef>;
type Groups = Map<number, DialogueRef[]>;

const CARDS = 'DialogueCardRef';

export class DialogueRefMgr {
  static get it() {
    return single(this);
  }

  private readonly lines: Lines = new Map();
  private readonly groups: Groups = new Map();
  private observatoryLines: Lines = new Map();
  private observatoryGroups: Groups = new Map();
  private readonly files = new RefFiles<DialogueRef>((rows) => add(rows, this.lines, this.groups));

  constructor() {
    for (const table of ['DialogueSoulmateRef', 'DialogueOtherRef'])
      add(RefLoader.it.gain<DialogueRef>(table), this.lines, this.groups);
  }

  getDialogueRefById(dialogueId: number) {
    return this.lines.get(dialogueId) ?? this.observatoryLines.get(dialogueId);
  }

  /** A list of the caller's own; null for an unknown group. */
  getDialogueRefsByGroupId(groupId: number): DialogueRef[] | null {
    const group = this.groups.get(groupId) ?? this.observatoryGroups.get(groupId);
    return group ? [...group] : null;
  }

  async loadDialogueMainRef(chapter: number) {
    const table = this.chapter2refName(chapter);
    const { maxChapter } = StageRefMgr.it;
    if (chapter < maxChapter) return this.files.load(table);
    SysLog.warn(`当前的ref文件不存在: ${table}, 当前章节数：${chapter}, 最大存在章节数：${maxChapter}`);
  }

  loadDialogueCardRef() {
    return this.files.load(CARDS);
  }

  getDialogueCardRefUrl() {
    return RefLoader.it.getSingleRefName(CARDS);
  }

  /** In place of those that the activity had before. */
  setObservatoryDialogue(rows: readonly DialogueRef[]) {
    this.observatoryLines = new Map();
    this.observatoryGroups = new Map();
    add(rows, this.observatoryLines, this.observatoryGroups);
  }

  chapter2refName(chapter: number) {
    return `DialogueMainRef_${chapterGroup(chapter)}`;
  }
}

/** A line that comes again takes the place of the first. */
function add(rows: readonly DialogueRef[] | undefined, lines: Lines, groups: Groups) {
  for (const row of rows ?? []) {
    const known = lines.get(row.dialogueId);
    const group = groups.get(row.dialogueGroupId) ?? [];
    lines.set(row.dialogueId, row);
    groups.set(row.dialogueGroupId, group);
    if (known) group.splice(group.indexOf(known), 1, row);
    else group.push(row);
  }
}
