/**
 * Data tables with the lines of story scenes (dialogues). The tables for the story and for soulmate cards are loaded
 * only when they are needed.
 */
import { RefFiles } from '../../../core/config/RefFiles';
import { RefLoader } from '../../../core/config/RefLoader';
import type { ePlotTalent } from '../../../core/defs/ePlotTalent';
import { single } from '../../../framework/single';
import { SysLog } from '../../../runtime/log/loggers';
import { chapterGroup } from '../../mainline/config/chapterGroup';
import { StageRefMgr } from '../../mainline/config/StageRefMgr';

/** One line of a story scene. Text fields that this line doesn't use are empty. */
export interface DialogueRef {
  dialogueId: number;
  /** Id of the next line, or 0 at the end of the scene. */
  next: number;
  /** Id of the story scene to which this line belongs. */
  dialogueGroupId: number;
  name: string;
  /** Text of the line. It may contain font tags. "{player}" is replaced by the player's name. */
  desc: string;
  /** Clothes of the player's character: ids of garments, separated by commas. */
  clothId: string;
  /** Ids of the lines to which the choices lead, separated by commas. */
  optionIds: string;
  /** Texts of the choices. */
  optionCountList: string[];
  /** Speaker of the line. */
  talentPos: ePlotTalent | string;
  /** 2 for a shout, whose letters get smaller and smaller. */
  exclamationStyle: number;
  /** How the text box of an exclamation shakes: 1 once, 2 until the line ends. */
  exclamationIsShock: number;
  /** Character on the screen: 0 nobody, 1 a portrait, 2 the player's character, 3 a soulmate. */
  iconType: number;
  /** Name of the portrait's picture, or id of the soulmate. */
  icon: string;
  /** Facial expression: id of a face for the player's character, or name of an animation for a soulmate. */
  iconFace: string;
  /**
   * Animations with which the character appears, separated by "#". In "1_120_2", 1 means scaling, 120 is the size in
   * percent, and 2 is the time in seconds.
   */
  iconInMove: string;
  /** Side to which the character leaves: 1 right, 2 left. */
  iconOutMove: number;
  bg: string;
  /** Animation with which the background appears. */
  bgInMove: string;
  /** Movement of the background while the line is shown. */
  bgWaitMove: string;
  /** Layer of the effect: 1 below the characters, 2 above the text box. */
  specialEffectsType: number;
  specialEffects: string;
  /** Settings of the effect, as JSON. */
  specialEffectParam: string;
  /** Where the pictures in `goods` appear: 1 in the middle of the screen, 2 near the bottom, 0 nowhere. */
  isGoods: number;
  /** 1 if the pictures of objects fade out at the end of the line. */
  goodsEnd: number;
  /** Pictures of objects. "1_letter,2_key" shows the picture "letter", and the picture "key" in front of it. */
  goods: string;
  /**
   * Music such as "29_1_0_80": id, 1 to repeat it, delay in milliseconds, and volume in percent. Sounds have the same
   * format.
   */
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

  /** Returns a new array with the lines of a story scene, or null if the scene is unknown. */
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

  /** Replaces the dialogue lines of the previous observatory activity with those of the current one. */
  setObservatoryDialogue(rows: readonly DialogueRef[]) {
    this.observatoryLines = new Map();
    this.observatoryGroups = new Map();
    add(rows, this.observatoryLines, this.observatoryGroups);
  }

  chapter2refName(chapter: number) {
    return `DialogueMainRef_${chapterGroup(chapter)}`;
  }
}

/** Adds dialogue lines. A new line replaces an earlier one with the same id. */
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
