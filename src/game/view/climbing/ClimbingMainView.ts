/** Screen for the climbing tower (凌云塔), where players beat guards and take treasures on their way up. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil, type Point } from '../../../core/util/MathUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Node, NodeEvent, Timeline, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ClimbingMainViewUI } from '../../../gen/ui/ui/climbing/ClimbingMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { ClimbingProxy } from '../../../model/climbing/ClimbingProxy';
import { DressHelper } from '../../../model/dress/DressHelper';
import { FightUtil } from '../../../model/talent/FightUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { ClimbingRowItem } from './item/ClimbingRowItem';

/** Smallest scroll position that is allowed, in layout pixels. Above it there is only sky. */
const TOP = 1719;
/** Milliseconds that the character needs for each section of the path. */
const LEG = 200;
/** Layout pixels by which the tower scrolls in each frame to follow the player upwards. */
const FOLLOW = 3;

/**
 * Scroll positions that show the player at the first, second, third and fourth stage of a row, relative to the top of
 * the row. Entry 0 isn't used.
 */
const offsets = [0, 250, 100, -240, -200];
/** Scroll position that shows the tower's gate, where the player starts. Relative to the top of the lowest row. */
const GATE = 280;

/**
 * Corner of the character's path from one landing to the next in the same row, relative to the landing where the path
 * starts. The index is the number of this landing, counted from 1.
 */
const bends: readonly (readonly (readonly [x: number, y: number])[])[] = [[], [[90, -87]], [[-81, -147]], [[98, -79]]];
/** Corners of the character's path from the last landing in a row to the row above it, relative to that landing. */
const bendsUp = [
  [0, -130],
  [-100, -160],
] as const;

/** Place of a stage in the tower. */
interface Place {
  /** Number of the row. The lowest row is 1. */
  row: number;
  /** Number of the stage in its row, from 1. The place where the player starts has 0. */
  landing: number;
}

export class ClimbingMainView extends BaseActivityMediator<ClimbingMainViewUI> {
  static override readonly NAME = 'ClimbingMainView';
  static override readonly fnId = eFnId.Climbing;
  override readonly layout = ClimbingMainViewUI;

  private activity: DynamicActivityVO | null = null;
  /** ID of the stage to which the player walks, or which they have reached. */
  private target = 0;
  /** Scroll position at which the player is visible, or -1 until the rows of the tower have been added. */
  private rest = -1;
  private isMoving = false;
  private walk: Timeline | null = null;
  private climb = 0;

  override getActivityType() {
    return CmdEnumActivityType.Climbing;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override collectGuideNode() {
    const { btnGoto, btnChallenge, btnReward } = this.view;
    this.setGuideUI(CGuideUid.uid212, () => [btnGoto, btnChallenge, btnReward].find(({ visible }) => visible));
  }

  override onInitUI() {
    const { view } = this;
    this.activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Climbing);
    this.showBtnState();
    if (!this.activity) {
      UIHelper.showTips(Lang.x128);
      timer.callLater(this, this.destroy);
      return;
    }
    this.showTime(this.activity);
    view.labPower.text = MathUtil.brief(FightUtil.getTotalTalentPower());
    view.panel.vScrollBar.changeHandler = (value: number) => {
      if (value < TOP) view.panel.stop();
    };
    view.panel.on(NodeEvent.Up, this, this.keepBelowSky);
    view.panel.on(NodeEvent.UpOutside, this, this.keepBelowSky);
    DressHelper.putModelWithClothes(view.boxFigure, null, null, true);
    opens(view.boxReward, 'CommonRewardPreviewDialog', () => ({ desc: '', itemList: this.tower.getAllReward() }));
    view.btnGoto.on(NodeEvent.Tap, this, this.onGo);
    view.btnChallenge.on(NodeEvent.Tap, this, this.onChallenge);
    view.btnReward.on(NodeEvent.Tap, this, this.onClimb);
    ClimbingProxy.re.sendClimbingInfo(this.activity.activityId);
  }

  override onClose() {
    this.walk?.stop();
    this.activity = null;
    super.onClose();
  }

  private get tower() {
    return ClimbingProxy.re.getClimbingVO();
  }

  private showTime(activity: DynamicActivityVO) {
    const { labActivityTime } = this.view;
    const ended = () => {
      labActivityTime.text = Lang.p181;
      timer.callLater(this, this.destroy);
    };
    const textOf = (left: number) => TimerUtils.leftTime(left, Lang.x1);
    countDown(labActivityTime, () => activity.endTime, ended, textOf);
  }

  // ---- tower rows and the player's position

  /** Rows of the tower, from the highest to the lowest. */
  private get rows() {
    return this.view.panel.content.children as unknown as ClimbingRowItem[];
  }

  private updatePlayerData() {
    const { panel, imgPlayer, boxFigure } = this.view;
    const { tower } = this;
    // Moves the character out of its row, because the rows are destroyed next.
    imgPlayer.addChild(boxFigure);
    panel.destroyChildren();
    const count = tower.getAddClimbingIndex();
    let top = 0;
    for (let row = count; row > 0; row--) {
      const item = new ClimbingRowItem();
      item.setData(tower.getAddClimbingRefs(row), row);
      top += item.height;
      item.y = top;
      panel.addChild(item);
    }
    this.stand();
    const place = this.placeOf(tower.curMaxRefId) ?? { row: 1, landing: 0 };
    const offset = tower.curMaxRefId ? offsets[place.landing] : GATE;
    this.rest = (count - place.row + 1) * (this.rows[0]?.height ?? 0) + offset;
    panel.refresh();
    panel.scrollTo(0, this.rest);
  }

  /** Places the player's character on the landing of the tower that the player has reached. */
  private stand() {
    const markers = this.rows.flatMap(({ cells }) => cells.map(({ imgPlayer }) => imgPlayer));
    markers.find(({ visible }) => visible)?.addChild(this.view.boxFigure);
  }

  /** Returns the row of a stage and its position in this row, or undefined if the tower has no such stage. */
  private placeOf(refId: number): Place | undefined {
    for (let row = this.tower.getAddClimbingIndex(); row > 0; row--) {
      const index = this.tower.getAddClimbingRefs(row).findIndex((stage) => stage.refId === refId);
      if (index >= 0) return { row, landing: index + 1 };
    }
    return undefined;
  }

  private keepBelowSky() {
    const { panel } = this.view;
    if (panel.vScrollBar.value >= TOP) return;
    panel.scrollTo(0, TOP);
    panel.stop();
  }

  // ---- buttons

  private showBtnState() {
    const { btnGoto, btnChallenge, btnReward } = this.view;
    const { tower, target } = this;
    const stage = tower.getClimbingRef(target);
    const hasNext = !!tower.getClimbingRef(tower.curMaxRefId + 1);
    const stands = target === 0 || tower.isClimbing(target);
    btnGoto.visible = hasNext && stands;
    btnChallenge.visible = !hasNext || (!stands && stage?.monsterRefId !== 0);
    btnChallenge.gray = !hasNext || !stage;
    btnReward.visible = hasNext && !stands && stage?.monsterRefId === 0 && stage.reward.length > 0;
  }

  private showRed() {
    const { imageGotoRed, imageChallengeRed, imageRewardRed } = this.view;
    imageChallengeRed.visible = this.tower.isNextFightLevel();
    imageRewardRed.visible = this.tower.isTreasureReward();
    imageGotoRed.visible = imageChallengeRed.visible || imageRewardRed.visible;
  }

  private onChallenge() {
    if (this.isMoving) return;
    if (this.view.btnChallenge.gray) UIHelper.showTips(Lang.languageBusinessTrip.isPassAllStage);
    else this.onClimb();
  }

  private onClimb() {
    if (this.isMoving) return;
    ClimbingProxy.re.sendClimbing(this.getActivityId(), this.target);
  }

  // ---- walking up the tower

  private onGo() {
    if (this.isMoving || this.rest <= 0) return;
    this.target++;
    this.onClickUpdatePlayerAnimation();
    this.showBtnState();
  }

  private onClickUpdatePlayerAnimation() {
    const { panel } = this.view;
    this.setMoving(true);
    panel.stop();
    panel.scrollTo(0, this.rest);
    for (const row of this.rows) row.setImgHidePlayer();
    this.playerAnimation();
  }

  private setMoving(isMoving: boolean) {
    this.isMoving = isMoving;
    this.view.panel.mouseEnabled = !isMoving;
  }

  private playerAnimation() {
    const to = this.placeOf(this.target);
    if (!to) return this.setMoving(false);
    const from = this.placeOf(this.tower.curMaxRefId) ?? { row: 1, landing: 0 };
    const [start, end] = [this.markerAt(from), this.markerAt(to)];
    this.climb = start.y - end.y;
    const { imgPlayer, boxFigure } = this.view;
    imgPlayer.addChild(boxFigure);
    imgPlayer.visible = true;
    imgPlayer.pos(start.x, start.y);
    const way = from.row === to.row ? bends[landingOf(from) % bends.length] : bendsUp;
    this.walk = new Timeline(() => this.arrive());
    for (const [x, y] of way) this.walk.to(imgPlayer, { x: start.x + x, y: start.y + y }, LEG);
    this.walk.to(imgPlayer, { x: end.x, y: end.y }, LEG);
    this.walk.play();
  }

  /** Returns where the character stands on a landing, in coordinates of `boxPage`. */
  private markerAt(place: Place): Point {
    const row = this.rows[this.rows.length - place.row];
    const { imgPlayer } = row.cells[landingOf(place) - 1];
    return this.view.boxPage.toLocal({ x: imgPlayer.x, y: imgPlayer.y }, imgPlayer.parent as Node);
  }

  private arrive() {
    for (const row of this.rows) row.setImgPlayerShow(this.target);
    this.view.imgPlayer.visible = false;
    this.stand();
    if (this.tower.curMaxRefId) timer.frameLoop(1, this, this.follow);
    else this.setMoving(false);
  }

  private follow() {
    const { panel } = this.view;
    this.climb -= FOLLOW;
    panel.scrollTo(0, panel.vScrollBar.value - FOLLOW);
    if (this.climb > 0) return;
    timer.clear(this, this.follow);
    this.setMoving(false);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.ClimbingInfo]: () => {
      this.target = this.tower.curMaxRefId;
      this.refresh();
    },
    [CmdCode.Climbing]: () => this.refresh(),
  };

  private refresh() {
    this.showBtnState();
    this.updatePlayerData();
    this.showRed();
  }
}

/**
 * Returns the number of a landing in its row, counted from 1. In the lowest row, `landing` is one lower, because it
 * doesn't count the landing where the player starts.
 */
const landingOf = ({ row, landing }: Place) => (row === 1 ? landing + 1 : landing);
