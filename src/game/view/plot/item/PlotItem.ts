/** One line of a story scene (dialogue): shows the character, types the text, and continues after a tap or a choice. */
import { ePlotTalent } from '../../../../core/defs/ePlotTalent';
import { Global } from '../../../../core/defs/Global';
import { GameUtil } from '../../../../core/util/GameUtil';
import {
  type Box,
  type Callback,
  Image,
  Label,
  type Node,
  NodeEvent,
  type PointerEvent,
  runCallback,
  type Skeleton,
  stage,
  Tween,
  timer,
} from '../../../../engine';
import { ScreenAdapter } from '../../../../framework/ScreenAdapter';
import { PlotItemUI } from '../../../../gen/ui/ui/plot/PlotItemUI';
import { DressHelper } from '../../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../../model/dress/DressModelBox';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { isSameLook } from '../../../../model/dress/looks';
import { UserLocalStore } from '../../../../model/player/UserLocalStore';
import { type DialogueRef, DialogueRefMgr } from '../../../../model/plot/config/DialogueRefMgr';
import { PlotUtil } from '../../../../model/plot/PlotUtil';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { LwLog } from '../../../../runtime/log/loggers';
import { plainWithPlayer, speakerOf, withPlayer } from '../lineText';
import type { FigurePlace, PlotModelCache } from '../PlotModelCache';
import { PlotOpenEyeView } from '../PlotOpenEyeView';
import type { PlotSoundCache } from '../PlotSoundCache';

enum Figure {
  Portrait = 1,
  Heroine = 2,
  Companion = 3,
}

const BG_SHOW = 1500;
const BG_SCALE = 1.2;
const BG_MOVE = 300;
const GOODS_FADE = 300;
/**
 * Longer than `GOODS_FADE`, so the pictures are fully transparent before `goodsOut` destroys them.
 */
const GOODS_LEAVE = 400;
/**
 * Story scenes can show pictures of objects. These are the distances of the pictures below the middle of the screen, in
 * layout pixels. The keys are the possible values of `isGoods`, a number in each dialogue line.
 */
const goodsPlaces: Record<number, number> = { 1: 0, 2: 650 };
const FIGURE_MOVE = 500;
const FRAME_FADE = 100;
const EFFECT_FADE = 200;
/**
 * Milliseconds for each letter. Automatic play types more slowly: 70 instead of 40.
 */
const [TYPING, TYPING_AUTO] = [40, 70];
/**
 * Milliseconds for which automatic play leaves a complete text on the screen.
 */
const AUTO_PAUSE = 1000;
/** Font sizes of a shout: each letter is `step` smaller than the one before. The last letter has a size of its own. */
const CALL = { last: 26, smallest: 20, step: 10 };
/**
 * Equals the initial `femaleModelFace` in `PlotModelCache`, so a line without a face leaves a new
 * model as it is.
 */
const NO_FACE = -1;

/**
 * How the text box looks for one kind of speaker. `frame` names the child node to show. Without
 * `title`, the name plate is hidden.
 */
interface Speaker {
  frame: 'boxFrameBG' | 'boxFrameNoTalk' | 'boxTitleOption' | 'imgExclamation';
  title?: string;
  outline?: string;
}

const own = 'ui/plot/plot_img_role_i.png';
const other = 'ui/plot/plot_img_role_he.png';
const speakers: Record<ePlotTalent, Speaker> = {
  [ePlotTalent.right]: { frame: 'boxFrameBG', title: own, outline: '#e77784' },
  [ePlotTalent.left]: { frame: 'boxFrameBG', title: other, outline: '#7ca7c9' },
  [ePlotTalent.not]: { frame: 'boxFrameNoTalk' },
  [ePlotTalent.option]: { frame: 'boxTitleOption' },
  [ePlotTalent.leftExclamation]: { frame: 'imgExclamation', title: other, outline: '#7ca7c9' },
  [ePlotTalent.rightExclamation]: { frame: 'imgExclamation', title: own },
};

/**
 * Empty parts are dropped before the conversion, so a "0" stays: "3_0_20" gives [3, 0, 20], and an
 * empty text gives []. A gap such as "3__20" moves the later numbers forward.
 */
const numbers = (text: string, separator = '_') => text.split(separator).filter(Boolean).map(Number);

/**
 * The owner adds the item to a parent, calls `setResLoaded`, then `showBackgroundEnter`, and
 * `play` once the background is there. From then on, `goOn` works through a queue of steps. The
 * queue rests while the text box is open, until a tap, a choice or automatic play continues it.
 * When it is empty, `finished` receives `nextDialogueId`. Characters and the effect belong to
 * `models`, not to this item, and move from line to line.
 */
export class PlotItem extends PlotItemUI {
  override $varName = 'PlotItem';

  readonly row: DialogueRef;
  nextDialogueId = 0;
  /**
   * If true, automatic play chooses the first option of questions that the player has never answered. Other questions
   * get the player's earlier answer.
   */
  chooses = false;
  private isAuto = false;
  private isLoaded = false;
  /** True once the whole text is visible. */
  private isComplete = false;
  /**
   * Steps still to do, in order. `goOn` takes them from the front.
   */
  private steps: (() => void)[] = [];

  /** The arguments that begin with `_` aren't used. They remain because callers pass them. */
  constructor(
    dialogueId: number,
    private readonly models: PlotModelCache,
    private readonly sounds: PlotSoundCache,
    _skipsRewards: boolean,
    private finished: Callback | null,
    _unused: unknown,
    private readonly chosen: Callback | null,
  ) {
    super();
    const row = DialogueRefMgr.it.getDialogueRefById(dialogueId);
    if (!row) throw new Error(`DialogueRef has no line ${dialogueId}`);
    this.row = row;
    this.fit();
    const { spBackground, spEffectBottom, spEffectTop, spModel, spItem, spDialogFrame, boxOptions } = this;
    // Everything starts hidden. Each layer is made visible by the step that fills it.
    for (const layer of [spBackground, spEffectBottom, spEffectTop, spModel, spItem, spDialogFrame, boxOptions])
      layer.visible = false;
  }

  private fit() {
    this.fitLayers();
    for (const node of this.centred) node.pos(this.width / 2, this.height / 2);
    // The size of a picture is known once it has loaded, so the background is fitted again then.
    this.imgBg.on(NodeEvent.Loaded, this, this.fitBackground);
    // The stage outlives this item, so `destroy` has to remove this listener.
    stage.hooks.on('resize', this, this.refit);
  }

  private fitLayers() {
    const { spBackground, spModel, spEffectBottom, spItem, spEffectTop, spSwitchEffect } = this;
    for (const layer of [this, spBackground, spModel, spEffectBottom, spItem, spEffectTop, spSwitchEffect])
      ScreenAdapter.adjustSize(layer);
  }

  /** Fits the pictures to a new screen height. Characters keep their distance to the middle of the screen. */
  private refit() {
    // The old height must be read before `fitLayers` changes it. If the height grows from 1334 to
    // 1434, each centred node moves down by 50.
    const { height } = this;
    this.fitLayers();
    for (const node of this.centred) node.y += (this.height - height) / 2;
    this.fitBackground();
  }

  private get centred() {
    return [this.spBackground, this.spModel, ...this.figures];
  }

  private fitBackground() {
    ScreenAdapter.adjustBigMap(this.imgBg);
  }

  private get figures() {
    return [this.spNpc, this.spFemaleModel, this.spMaleModel];
  }

  // ---- background

  showBackgroundEnter(mode: number, then: Callback) {
    // Modes: 1 opens the eyes, 2 fades in, 3 fades in while shrinking from 1.2 to normal size, 4
    // moves to a close-up. With another mode the background is there at once. `then` runs after
    // the entrance; without a picture it runs immediately.
    const { spBackground, imgBg, row } = this;
    spBackground.visible = true;
    imgBg.visible = !!row.bg;
    if (!row.bg) return runCallback(then);
    imgBg.skin = PathUtil.getBgJpg(row.bg);
    const ready = () => {
      // The idle movement starts after the entrance, because both change the same node.
      this.keepMoving();
      runCallback(then);
    };
    const shown = { alpha: 1, scaleX: 1, scaleY: 1 };
    if (mode === 4) return this.tween(spBackground, this.focus(row.bgInMove), BG_MOVE, 'linear', ready);
    if (mode === 1) return new PlotOpenEyeView().play(this.spSwitchEffect, ready);
    if (mode !== 2 && mode !== 3) return ready();
    spBackground.alpha = 0;
    if (mode === 3) spBackground.scale.set(BG_SCALE);
    return this.tween(spBackground, shown, BG_SHOW, 'quadOut', ready);
  }

  showBackgroundExit(mode: number, then: Callback) {
    // Only modes 2 and 3 have an exit movement. For other modes the lookup gives undefined, and
    // `then` runs at once.
    const gone = { 2: { alpha: 0 }, 3: { alpha: 0, scaleX: BG_SCALE, scaleY: BG_SCALE } }[mode];
    if (gone) this.tween(this.spBackground, gone, BG_SHOW, 'quadOut', then);
    else runCallback(then);
  }

  private keepMoving() {
    const { spBackground, row } = this;
    // The mode is the number at the beginning of the text. An empty text gives NaN, which matches
    // no case, so the background rests.
    const mode = Number.parseInt(row.bgWaitMove, 10);
    if (mode === 1) GameUtil.shakeSpriteOnce(spBackground);
    else if (mode === 2) GameUtil.shakeSpriteLoop(spBackground);
    else if (mode === 4) Object.assign(spBackground, this.focus(row.bgWaitMove));
  }

  /** Returns the position and scale of the background for a close-up. */
  private focus(text: string) {
    // The text holds the mode, the fixed point x and y, and two percentages: one for the base
    // size, one for the zoom. The background is scaled around the fixed point. With width 750,
    // anchor 0.5, x 575, base 100 and zoom 200, the new x is 575 - (575 - 375) * 2 = 175. The
    // result doesn't depend on the current position, so it can be applied again.
    const [, x, y, base, zoom] = numbers(text);
    const { width, height, anchorX = 0, anchorY = 0 } = this.spBackground;
    const [part, scale] = [base / 100, zoom / 100];
    return {
      x: x - (x - width * part * anchorX) * scale,
      y: y - (y - height * part * anchorY) * scale,
      scaleX: scale,
      scaleY: scale,
    };
  }

  private tween(node: Node, goal: object, ms: number, ease: 'linear' | 'quadOut' | 'quadIn', then?: Callback) {
    // The callback is dropped if the item was destroyed in the meantime, so an old movement can't
    // continue a closed line.
    Tween.to(node, goal, ms, { ease, complete: () => !this.destroyed && runCallback(then) });
  }

  // ---- steps in which this dialogue line is shown

  setResLoaded() {
    this.isLoaded = true;
    // Starts building the character while `spModel` is still hidden, so loading can go on during
    // the background's entrance. The item needs a parent by now, otherwise `buildFigure` returns
    // without doing anything.
    this.buildFigure();
  }

  play() {
    // Each step must lead to exactly one `goOn`, directly or after its animation. `frameIn` leaves
    // that call to the player or to automatic play. The last step finds the queue empty and
    // thereby ends the line.
    this.steps = [
      () => this.showEffect(),
      () => this.figureIn(),
      () => this.goodsIn(),
      () => this.frameIn(),
      () => this.frameOut(),
      () => this.goodsOut(),
      () => this.effectOut(),
      () => this.figureOut(),
      () => this.goOn(),
    ];
    this.goOn();
  }

  private goOn() {
    if (this.destroyed) return;
    const step = this.steps.shift();
    if (step) return step();
    // The line is over: taps and timers must not act on it while it stays visible behind the
    // entrance of the next one.
    this.off(NodeEvent.Tap, this, this.nextDialogue);
    timer.clearAll(this);
    const { finished } = this;
    // Cleared before the call, so that a further `goOn` can't start the next line twice.
    this.finished = null;
    runCallback(finished, this.nextDialogueId);
  }

  // ---- effects

  private showEffect() {
    const { row, models } = this;
    // Type 1 lies in the bottom layer and type 2 in the top layer. A type without an effect name
    // removes the stored effect; any other type leaves it stored but doesn't show it here. The
    // text doesn't wait for an effect that is loading.
    const layer = { 1: this.spEffectBottom, 2: this.spEffectTop }[row.specialEffectsType];
    if (layer && !row.specialEffects) {
      models.disposeEffect();
      models.effectUrl = '';
    } else if (layer) {
      layer.visible = true;
      this.takeEffect(layer);
    }
    this.goOn();
  }

  private takeEffect(layer: Box) {
    const { row, models } = this;
    // The same effect as before is moved to this layer without being loaded again or faded in.
    if (models.effectUrl === row.specialEffects && models.effectSk) {
      layer.addChild(models.effectSk);
      this.setEffect(layer, models.effectSk);
      return;
    }
    models.effectUrl = row.specialEffects;
    // The layer stays transparent until the effect has loaded, then fades in.
    layer.alpha = 0;
    GameUtil.getSkeletonByPath(row.specialEffects, (effect: Skeleton) => {
      if (this.destroyed) return effect.destroy();
      models.disposeEffect();
      models.effectSk = effect;
      layer.addChild(effect);
      this.tween(layer, { alpha: 1 }, EFFECT_FADE, 'linear');
      this.setEffect(layer, effect);
    });
  }

  private setEffect(layer: Box, effect: Skeleton) {
    const { specialEffectParam } = this.row;
    // An empty text means no wishes, and each missing key leaves its property alone. The centre
    // values are distances from the middle of the layer: with width 750, a `centerX` of 20 gives x
    // = 395.
    const wishes = specialEffectParam ? JSON.parse(specialEffectParam) : {};
    if ('blendMode' in wishes) layer.blendMode = wishes.blendMode;
    if ('centerX' in wishes) effect.x = layer.width / 2 + Number.parseInt(wishes.centerX, 10);
    if ('centerY' in wishes) effect.y = layer.height / 2 + Number.parseInt(wishes.centerY, 10);
    if ('loop' in wishes) effect.play(0, false);
  }

  private effectOut() {
    this.spEffectBottom.visible = this.spEffectTop.visible = false;
    this.goOn();
  }

  // ---- characters

  private figureIn() {
    this.spModel.visible = true;
    // Builds again, for the case that the first call came too early. The container must be ready
    // before it is moved or put in its old place.
    this.buildFigure();
    if (this.row.iconInMove) this.moveIn();
    else this.standAsBefore();
    // Goes on at once, so the character's movement runs while the pictures and the text box
    // appear.
    this.goOn();
  }

  /**
   * Returns the container of the character who appears with this dialogue line, and the name of the field in `models`
   * that stores the character's position.
   */
  private get figure(): [Box, 'npcStatus' | 'femaleModelStatus' | 'maleModelStatus'] | undefined {
    // Undefined for an `iconType` without a character. Users of this getter must handle that case.
    return (
      {
        [Figure.Portrait]: [this.spNpc, 'npcStatus'],
        [Figure.Heroine]: [this.spFemaleModel, 'femaleModelStatus'],
        [Figure.Companion]: [this.spMaleModel, 'maleModelStatus'],
      } as const
    )[this.row.iconType as Figure] as [Box, 'npcStatus'] | undefined;
  }

  /** If the previous dialogue line showed the same character, puts the character in the same place again. */
  private standAsBefore() {
    const { row, models } = this;
    if (!this.figure) return;
    const [container, status] = this.figure;
    // `npcIcon` still holds the portrait of the previous line here, since `NewPlotDialog` sets it
    // when that line ends.
    const isOther =
      (row.iconType === Figure.Portrait && row.icon !== models.npcIcon) ||
      (row.iconType === Figure.Companion && PlotUtil.getMaleClothesId(row) !== models.maleModelId);
    if (isOther) return;
    const place = models[status];
    Object.assign(container, place);
    // Forgets the places of the other characters, so a place lasts only while lines in a row show
    // the same one. `place` has to be read before this. The fields can share one empty object,
    // because `moveIn` stores a new object instead of changing the stored one.
    models.npcStatus = models.femaleModelStatus = models.maleModelStatus = {};
    models[status] = place;
  }

  private moveIn() {
    if (!this.figure) return;
    const [container, status] = this.figure;
    const place: FigurePlace = {};
    let scale = 1;
    // Moves are separated by "#", and all start together. Kinds 1 and 2 scale to `a` percent in
    // `b` seconds, 3 shifts by `a` and `b`, 4 enters from the left, 5 from the right, 6 fades in.
    // For example, "1_120_0.5#6" grows to 1.2 within 500 ms and fades in meanwhile.
    for (const move of this.row.iconInMove.split('#')) {
      const [kind, a, b] = numbers(move);
      // Uses the scale set by earlier moves, so their order matters. For a width of 400,
      // "1_150_0.5#4" starts 600 to the left, but "4#1_150_0.5" only 400.
      const aside = Math.max(scale, 1) * container.width;
      if (kind === 1 || kind === 2) {
        scale = a / 100;
        place.scaleX = place.scaleY = scale;
        this.tween(container, { scaleX: scale, scaleY: scale }, b * 1000, 'quadOut');
      } else if (kind === 3) {
        Object.assign(place, { x: container.x + a, y: container.y + b });
        this.tween(container, { x: place.x, y: place.y }, FIGURE_MOVE, 'quadOut');
      } else if (kind === 4 || kind === 5) {
        // Remembers the normal place, jumps aside, and slides back. Nothing goes into `place`,
        // because the character ends where it stood.
        const { x } = container;
        container.x += kind === 4 ? -aside : aside;
        this.tween(container, { x }, FIGURE_MOVE, 'quadOut');
      } else if (kind === 6) {
        container.alpha = 0;
        this.tween(container, { alpha: 1 }, FIGURE_MOVE, 'linear');
      }
    }
    // Stores the goal of the movement, not the current position, so it is right even if the line
    // ends before the movement does.
    this.models[status] = place;
  }

  private figureOut() {
    const { iconOutMove } = this.row;
    const leave = () => {
      this.spModel.visible = false;
      this.goOn();
    };
    const container = this.figure?.[0];
    // 1 leaves to the right, 2 to the left, and the queue waits for it. With other values the
    // character disappears at once.
    if (!container || (iconOutMove !== 1 && iconOutMove !== 2)) return leave();
    // At least one full width: 400 at scale 1.2 gives 480, at scale 0.8 it stays 400.
    const aside = Math.max(container.scaleX, 1) * container.width * (iconOutMove === 1 ? 1 : -1);
    this.tween(container, { x: container.x + aside }, FIGURE_MOVE, 'quadIn', leave);
  }

  /**
   * Shows the character who appears with this dialogue line. An error is only logged, so that the scene can continue.
   */
  private buildFigure() {
    // Runs from both `setResLoaded` and `figureIn`, so everything called below must tolerate a
    // second run for the same line.
    if (this.destroyed || !this.parent || !this.isLoaded) return;
    for (const figure of this.figures) figure.visible = false;
    try {
      const { iconType, icon } = this.row;
      if (iconType === Figure.Portrait) {
        this.spNpc.visible = true;
        if (icon) this.imgTalentBig.skin = PathUtil.getPaintingLargeBase(icon, true);
      }
      if (iconType === Figure.Heroine) this.buildHeroine();
      if (iconType === Figure.Companion) this.buildCompanion();
    } catch (error) {
      LwLog.error(`can't show the character of line ${this.row.dialogueId}`, error);
    }
  }

  private get clothes(): number[] {
    // Clothes named by the line come first, then the list in `Global`, then those from
    // `DressProxy`. The global list is copied because `dress` keeps the array; otherwise a later
    // change to it would also change the stored look, and the comparison would miss it.
    const named = numbers(this.row.clothId, ',');
    if (named.length) return named;
    return Global.plotClothList.length ? [...Global.plotClothList] : DressProxy.re.getDressClothes(true);
  }

  private buildHeroine() {
    const { models, spFemaleModel, boxFemaleModel, clothes } = this;
    spFemaleModel.visible = true;
    // The model is shared by the lines of the scene. It is dressed again only if the clothes
    // differ; otherwise just the face may change.
    if (models.femaleModel) {
      boxFemaleModel.addChild(models.femaleModel);
      if (!isSameLook(clothes, models.customList)) this.dress(models.femaleModel, clothes);
      else this.setFace(models.femaleModel);
      return;
    }
    // This method can run twice for a dialogue line. The second time, the box isn't empty, even if the model is still
    // loading.
    if (boxFemaleModel.children.length) return;
    DressHelper.putModelCallback(boxFemaleModel, (model: DressModelBox) => {
      if (this.destroyed) return;
      models.femaleModel = model;
      this.dress(model, clothes);
    });
  }

  private dress(model: DressModelBox, clothes: number[]) {
    // Stored before the clothes are ready, so the second run for this line finds the same look and
    // doesn't dress the model again.
    this.models.customList = clothes;
    DressHelper.setModelClothes(model, clothes, () => !this.destroyed && this.setFace(model));
  }

  private setFace(model: DressModelBox) {
    const { models, row } = this;
    // A face is put on like a piece of clothing. Without one in the line, the previous face is
    // taken off, which needs its id, so the field is updated last.
    const face = row.iconFace ? Number.parseInt(row.iconFace, 10) : NO_FACE;
    if (face === models.femaleModelFace) return;
    if (face > NO_FACE) DressHelper.putOnClothes(model, face);
    else DressHelper.takeOffClothes(model, models.femaleModelFace);
    models.femaleModelFace = face;
  }

  private buildCompanion() {
    const { models, spMaleModel, boxMaleModel, row } = this;
    spMaleModel.visible = true;
    const clothingId = PlotUtil.getMaleClothesId(row);
    if (clothingId <= 0) return;
    // The id is stored when loading begins, so a match can also mean that the model isn't there
    // yet. Then `setMotion` does nothing, and the loading callback calls it later.
    if (clothingId === models.maleModelId) {
      if (models.maleModel) boxMaleModel.addChild(models.maleModel);
      this.setMotion();
      return;
    }
    // Must come before the new id is stored, because it resets the id to 0.
    models.disposeMaleModel();
    models.maleModelId = clothingId;
    DressHelper.putMaleModel(clothingId, boxMaleModel, (model: Skeleton) => {
      if (this.destroyed) return;
      models.maleModel = model;
      this.setMotion();
    });
  }

  private setMotion() {
    const { models, row } = this;
    // The same animation isn't set again, so it doesn't restart with each line.
    if (!models.maleModel || row.iconFace === models.maleModelFace) return;
    models.maleModelFace = row.iconFace;
    DressHelper.changeModelAni(models.maleModel, row.iconFace || undefined);
  }

  // ---- pictures of objects

  private goodsIn() {
    const { row, spItem } = this;
    spItem.visible = true;
    const entries = row.isGoods > 0 ? row.goods.split(',') : [];
    // The number at the beginning of an entry gives the drawing order: "2_cup,1_letter" adds the
    // letter first and then the cup over it, as both have the same centre. Entries without a
    // number count as 0.
    const order = (entry: string) => Number.parseInt(entry, 10) || 0;
    for (const entry of entries.sort((a, b) => order(a) - order(b))) {
      const picture = new Image();
      // The name follows the first underscore. Without one, `indexOf` gives -1, and the whole
      // entry is the name.
      const name = entry.slice(entry.indexOf('_') + 1);
      if (name) picture.skin = `ui/plot/icon/${name}.png`;
      spItem.addChild(picture);
      picture.centerX = 0;
      picture.centerY = goodsPlaces[row.isGoods] ?? 0;
    }
    this.goOn();
  }

  private goodsOut() {
    const { spItem, row } = this;
    const end = () => {
      spItem.visible = false;
      spItem.destroyChildren();
      this.goOn();
    };
    if (row.goodsEnd !== 1 || !spItem.children.length) return end();
    for (const picture of spItem.children) this.tween(picture as Node, { alpha: 0 }, GOODS_FADE, 'linear');
    // One timer ends the step for all pictures together. A callback on each fade would call `goOn`
    // once per picture.
    timer.once(GOODS_LEAVE, this, end);
  }

  // ---- text box

  private frameIn() {
    const { spDialogFrame } = this;
    spDialogFrame.visible = true;
    spDialogFrame.alpha = 0;
    // Filling can already finish the step, if a question is answered automatically. Then
    // `frameOut` has run before the fade below begins.
    this.fillFrame();
    this.tween(spDialogFrame, { alpha: 1 }, FRAME_FADE, 'linear', () => {
      // Waits for taps, unless an option was chosen automatically, which hides the text box.
      if (this.spDialogFrame.visible) this.on(NodeEvent.Tap, this, this.nextDialogue);
    });
  }

  private frameOut() {
    // Hiding both also blocks late input: `nextDialogue` checks the text box, and `choose` checks
    // the options.
    this.spDialogFrame.visible = this.boxOptions.visible = false;
    this.goOn();
  }

  private get speaker(): ePlotTalent {
    return Number(this.row.talentPos);
  }

  private get isExclamation() {
    return this.speaker === ePlotTalent.leftExclamation || this.speaker === ePlotTalent.rightExclamation;
  }

  private fillFrame() {
    const { row, speaker, isExclamation, htmlContent } = this;
    this.sounds.setBgm(row.bgm);
    this.sounds.setSound(row.sound1, row.sound2);
    // An unknown speaker is treated like `ePlotTalent.not`: the plain frame without a name plate.
    const { frame, title = '', outline } = speakers[speaker] ?? speakers[ePlotTalent.not];
    // A shout replaces the frame and the normal text by separate letters in `boxExclamation`.
    const isCalled = isExclamation && row.exclamationStyle === 2;
    const isOption = speaker === ePlotTalent.option;
    for (const name of ['boxFrameBG', 'boxFrameNoTalk', 'boxTitleOption', 'imgExclamation'] as const)
      this[name].visible = name === frame && !isCalled;
    this.labJx.visible = false;
    this.boxOptions.visible = isOption;
    this.boxTitleTalk.visible = !!title;
    this.boxTitleTalk.x = isExclamation ? 84 : 24;
    this.imgTitle.skin = title;
    this.txtName.text = speakerOf(row);
    if (outline) this.txtName.strokeColor = outline;
    htmlContent.visible = !isOption && !isCalled;
    htmlContent.x = isExclamation ? 120 : 60;
    htmlContent.width = isExclamation ? 510 : 630;
    this.labJx.right = isExclamation ? 86 : 44;
    this.boxExclamation.visible = isCalled;
    if (isExclamation) this.shakeFrame();
    if (isOption) this.offer();
    else if (isCalled) this.callOut();
    else this.startTyping();
  }

  private shakeFrame() {
    const { exclamationIsShock } = this.row;
    if (exclamationIsShock === 1) GameUtil.shakeSpriteOnce(this.spDialogFrame);
    else if (exclamationIsShock === 2) GameUtil.shakeSpriteLoop(this.spDialogFrame);
    else GameUtil.clearShake(this.spDialogFrame);
  }

  /** Shows a shout, whose letters get smaller and smaller. */
  private callOut() {
    // Spreading splits by code points, so a character made of two UTF-16 units stays whole.
    const letters = [...plainWithPlayer(this.row.desc)];
    let x = 0;
    for (const [index, text] of letters.entries()) {
      const isLast = index === letters.length - 1;
      // Four letters get the sizes 40, 30, 20 and 26, stand at x = 0, 40, 70 and 90, and make the
      // box 116 wide. A single letter has size 26.
      const size = isLast ? CALL.last : CALL.smallest + (letters.length - 2 - index) * CALL.step;
      const letter = Object.assign(new Label(text), { fontSize: size, color: '#5f6372', bottom: 0 });
      letter.size(size, size);
      this.boxExclamation.addChild(letter);
      letter.x = x;
      x += size;
    }
    this.boxExclamation.width = x;
  }

  // ---- choosing an answer

  private offer() {
    const { row, listOption, imgBg } = this;
    imgBg.alpha = 0.6;
    const known = Number(UserLocalStore.getDialogOptionRecord(row.dialogueId));
    // An earlier answer wins. Without one, `chooses` takes the first option: "1201,1202" gives
    // 1201. If `chooses` is false, the answer isn't positive, and even automatic play waits for
    // the player.
    const answer = known > 0 || !this.chooses ? known : numbers(row.optionIds, ',')[0];
    // An automatic answer is neither stored nor reported to `chosen`. The check happens once, so
    // turning automatic play on later leaves an open question to the player.
    if (this.isAuto && answer > 0) {
      this.nextDialogueId = answer;
      return this.goOn();
    }
    listOption.renderHandler = (cell: Node, index: number) => {
      const label = cell.getChildByName<Label>('labCount');
      if (label) label.text = row.optionCountList[index];
      cell.clickHandler = (event: PointerEvent) => {
        event.stopPropagation();
        // `optionIds` and `optionCountList` must have the same order, because the index of the
        // tapped text selects the id.
        this.choose(numbers(row.optionIds, ',')[index]);
      };
    };
    listOption.array = row.optionCountList;
    return undefined;
  }

  private choose(dialogueId: number) {
    // `goOn` hides the options at once, so a second tap on an option ends here.
    if (!this.boxOptions.visible) return;
    UserLocalStore.setDialogOptionRecord(this.row.dialogueId, dialogueId);
    this.nextDialogueId = dialogueId;
    this.goOn();
    // Runs after `goOn`, so the next line may already have been created by then.
    runCallback(this.chosen, dialogueId);
  }

  // ---- typing the text and continuing

  private startTyping() {
    const { htmlContent } = this;
    htmlContent.html = withPlayer(this.row.desc);
    htmlContent.lettersShown = 1;
    // The timer must start before the first `type` call. An empty text or a single letter is
    // completed by that call, which clears the timer; started afterwards, it would keep running.
    // The speed is fixed here, so switching automatic play changes it from the next line on.
    timer.loop(this.isAuto ? TYPING_AUTO : TYPING, this, this.type);
    this.type();
  }

  private type() {
    const { htmlContent } = this;
    // A text of five letters begins with one, shows two after the direct call, all five after
    // three ticks, and is completed by the fourth.
    if (htmlContent.lettersShown >= htmlContent.text.length) this.complete();
    else htmlContent.lettersShown++;
  }

  private complete() {
    timer.clear(this, this.type);
    this.isComplete = true;
    this.htmlContent.lettersShown = Number.POSITIVE_INFINITY;
    this.labJx.visible = true;
    if (this.isAuto) timer.once(AUTO_PAUSE, this, this.advance);
  }

  /** Completes the text if it is still being typed, otherwise continues with the next line. */
  nextDialogue() {
    // A tap cancels the waiting automatic step, so the two can't both act.
    timer.clear(this, this.advance);
    // A question needs a choice, so a tap beside the options does nothing. While the text box is
    // hidden, the line is already ending.
    if (this.speaker === ePlotTalent.option || !this.spDialogFrame.visible) return;
    if (!this.isComplete) return this.complete();
    this.isComplete = false;
    // `NewPlotDialog` ends the scene if no line has this id.
    this.nextDialogueId = this.row.next;
    this.goOn();
  }

  private advance() {
    if (this.isAuto) this.nextDialogue();
  }

  autoPlay(isOn: boolean) {
    this.isAuto = isOn;
    // Turning it off keeps the text but cancels the pause. Turning it on continues a complete text
    // at once, without the pause. Before `play`, the call just stores the setting.
    if (!isOn) timer.clear(this, this.advance);
    else if (this.isComplete) this.nextDialogue();
  }

  /**
   * Removes the shared characters and the effect before this node is destroyed, because the next line of dialogue uses
   * them again.
   */
  override destroy() {
    if (this.destroyed) return;
    const { femaleModel, maleModel, effectSk } = this.models;
    // The next item can already have taken over a character, since it is built before this one is
    // destroyed. `isWithin` keeps that character from being pulled out of its new place.
    for (const kept of [femaleModel, maleModel, effectSk]) if (kept?.isWithin(this)) kept.removeFromParent();
    this.steps = [];
    // A line destroyed early, for example by skipping, must not start the next one.
    this.finished = null;
    timer.clearAll(this);
    stage.hooks.off('resize', this, this.refit);
    GameUtil.clearShake(this.spBackground);
    GameUtil.clearShake(this.spDialogFrame);
    for (const node of [this.spBackground, this.spDialogFrame, this.spEffectBottom, this.spEffectTop, ...this.figures])
      Tween.clearAll(node);
    super.destroy();
  }
}
