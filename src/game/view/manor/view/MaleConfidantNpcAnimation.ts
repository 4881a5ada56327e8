/** Soulmate (character whose affection the player wins) who walks around in a manor and talks now and then. */
import { type Skeleton, timer } from '../../../../engine';
import { BuildingBubbleItemUI } from '../../../../gen/ui/ui/building/item/BuildingBubbleItemUI';
import { MainInterfaceDialogRefMgr } from '../../../../model/manor/config/MainInterfaceDialogRefMgr';
import { MaleConfidantAnimation } from './MaleConfidantAnimation';

/** Milliseconds for which a speech bubble is shown. The pause until the next bubble has the same length. */
const TALK = 5000;
const [STANDING, WALKING] = ['001', '002'];
const PLACE = { x: -20, y: -80 };
/** Distance from the soulmate's feet to the speech bubble, in layout pixels. */
const TALL = 170;
/** Smallest height of the speech bubble, and the space around its text. */
const [LEAST, EDGE] = [60, 20];

export class MaleConfidantNpcAnimation extends MaleConfidantAnimation {
  protected readonly skScale = 1;
  private readonly _bubbleView = new BuildingBubbleItemUI();
  private _url = '';

  constructor(
    areaId: number,
    readonly refId: number,
  ) {
    super();
    this.areaId = areaId;
    this._bubbleView.visible = false;
    this.addChild(this._bubbleView.pos(PLACE.x, PLACE.y));
  }

  protected get motions() {
    return [`${this.refId}${STANDING}`, `${this.refId}${WALKING}`] as const;
  }

  /** File of the soulmate's animations. It can be set only once. */
  set url(path: string) {
    if (!path || this._url) return;
    this._url = path;
    void this.load(path);
  }

  override onLoaded(skeleton: Skeleton) {
    super.onLoaded(skeleton);
    this.addChild(this._bubbleView);
    this.hideTalk();
  }

  hideTalk() {
    this._bubbleView.visible = false;
    timer.once(TALK, this, this.talk);
  }

  talk() {
    const rows = MainInterfaceDialogRefMgr.it.getRefs();
    const { lbContent } = this._bubbleView;
    lbContent.text = rows[Math.floor(rows.length * Math.random())]?.desc ?? '';
    this._bubbleView.height = Math.max(lbContent.displayHeight + EDGE, LEAST);
    this._bubbleView.pivotY = this._bubbleView.height + TALL + PLACE.y;
    this._bubbleView.visible = !!lbContent.text;
    timer.once(TALK, this, this.hideTalk);
  }

  override remove() {
    timer.clearAll(this);
    super.remove();
  }
}
