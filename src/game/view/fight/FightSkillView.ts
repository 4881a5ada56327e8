/** Screen that covers a battle while a fighter uses a skill: shows the fighter, the skill's name and its targets. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Image, NodeEvent, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { FightSkillViewUI } from '../../../gen/ui/ui/fight/FightSkillViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { TalentInfo } from '../../../model/fight/FightProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { SkillConfigRefMgr } from '../../../model/talent/config/SkillConfigRefMgr';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { headOf } from '../mainline/item/MainlineEnemyView';

/**
 * `FightView.playSkill` builds this tuple in the same order. The caster is undefined if its id
 * isn't among the known fighters.
 */
type Skill = readonly [caster: TalentInfo | undefined, skillId: number, level: number, targets: readonly TalentInfo[]];

declare global {
  interface ScreenArgs {
    FightSkillView: Skill;
  }
}

/**
 * Milliseconds that the band takes to slide in, and milliseconds until the battle goes on. Both
 * count from the start of `play`, so the band rests for about 1250 of the 1500.
 */
const SLIDE = 250;
const SHOWN = 1500;
/**
 * Width and height of a target's portrait, in layout pixels.
 */
const HEAD = 68;
/** Width of the space for the portraits of the skill's targets, in layout pixels. */
const ROOM = 412;

export class FightSkillView extends BaseMediator<FightSkillViewUI> {
  static override readonly NAME = 'FightSkillView';
  override readonly layout = FightSkillViewUI;

  override init() {
    super.init();
    this.toDialog(false, false);
  }

  override onInitUI() {
    this.showSkip();
    // The tap is sent even while the button is grey, because `FightView.skip` checks the unlock
    // itself.
    this.view.btnSkip.on(NodeEvent.Tap, this, () => EventCenter.eventAll(NotifyName.SkillViewSkipFight));
    // If one skill follows another, `FightView` keeps this screen open and sends the next skill
    // here. The screen's arguments only carry the first one.
    EventCenter.ED.on(NotifyName.POST_PLAY_NEXT_SKILL, this, (...skill: [...Skill]) => this.play(skill));
    this.play(this.getArgs<'FightSkillView'>());
  }

  /** Enables the skip button as soon as the player has unlocked it. */
  protected override readonly reactions: Reactions = { [CmdCode.FuncOpenBc]: () => this.showSkip() };

  private showSkip() {
    this.view.btnSkip.gray = !OpenMgr.checkOpenId(eFnId.skipBattle);
  }

  private play([caster, skillId, level, targets]: Skill) {
    const { boxBand, imgCaster, txtSkill, txtCaster, boxTargets } = this.view;
    const talent = TalentRefMgr.it.getTalentRefById(caster?.talentRefId ?? 0);
    // An empty skin removes the previous caster's picture if no talent is found.
    imgCaster.skin = talent ? PathUtil.getPaintingBgOfCfg(talent) : '';
    txtSkill.text = SkillConfigRefMgr.it.getSkillConfigRefById(skillId, level)?.name ?? '';
    txtCaster.text = caster?.name ?? '';
    // The portraits of the previous skill would otherwise stay in the row.
    boxTargets.destroyChildren();
    for (const { talentRefId } of targets) {
      const head = Object.assign(new Image(), { skin: headOf(talentRefId) });
      head.size(HEAD, HEAD);
      boxTargets.addChild(head);
    }
    // Shrinks a row that is too wide but never enlarges one: a width of 824 gives 412 / 824 = 0.5,
    // while 206 would give 2 and is cut to 1. The width has to be read after the portraits are
    // added.
    boxTargets.scale.set(Math.min(1, ROOM / boxTargets.width));
    // Starts just outside the left edge, at minus its own width, for each skill anew.
    boxBand.x = -boxBand.width;
    Tween.clearAll(boxBand);
    Tween.to(boxBand, { x: 0 }, SLIDE, { ease: 'quadOut' });
    timer.once(SHOWN, this, this.end);
  }

  /** Continues the battle after the skill has been shown. */
  private end() {
    // `FightView` answers by playing the next entry of the report. This screen doesn't close
    // itself: `FightView` removes it before a normal round or at the end of the battle.
    EventCenter.eventAll(NotifyName.POST_PLAY_SKILL_DONE);
  }

  override onClose() {
    super.onClose();
    // The screen can close during the slide, for example when the player skips.
    Tween.clearAll(this.view.boxBand);
  }
}
