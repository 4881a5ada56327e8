/** Screen where the player finds new friends (好友) on one tab, and answers friend requests on the other. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { FriendAddViewUI } from '../../../gen/ui/ui/friend/FriendAddViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { friendCount } from './friendCount';
import { FriendAddBox } from './sub/FriendAddBox';
import { FriendApplyBox } from './sub/FriendApplyBox';

/**
 * Switches between two pages that share one area of the screen. The order here must match the
 * tabs, since one index selects the tab, the class and the created page. `turn` creates a page
 * when needed, shows it alone and refreshes it; messages refresh just the page on display.
 */
const pages = [FriendAddBox, FriendApplyBox];

export class FriendAddView extends BaseMediator<FriendAddViewUI> {
  static override readonly NAME = 'FriendAddView';
  static override readonly fnId = eFnId.friend;
  override readonly layout = FriendAddViewUI;

  /** Tab pages, each created when it is first shown. */
  private readonly boxes: (FriendAddBox | FriendApplyBox | undefined)[] = [];
  /**
   * The page on display, which the reactions below refresh.
   */
  private index = 0;

  override onInitUI() {
    const { tab } = this.view;
    RPMgr.setNode(tab.items[1], FriendUtil.rpAddViewPath());
    tab.selectHandler = (index: number) => this.turn(index);
    tab.selectedIndex = 0;
    // Setting `selectedIndex` may already have called `turn(0)` through the handler. This covers
    // the case where it didn't, without refreshing the page twice.
    if (!this.boxes[0]) this.turn(0);
    this.view.lbCount.text = friendCount();
  }

  private turn(index: number) {
    this.index = index;
    // An existing page is kept, so coming back to a tab shows the same object again.
    this.boxes[index] ??= this.view.boxSub.addChild(new pages[index]());
    for (const [own, box] of this.boxes.entries()) if (box) box.visible = own === index;
    // A hidden page misses the updates from messages, so it has to catch up whenever it is shown.
    this.boxes[index]?.refresh();
  }

  protected override readonly reactions = onAny(
    [
      CmdCode.FriendApplyOneKey,
      CmdCode.FriendApply,
      CmdCode.FriendRecommendList,
      CmdCode.FriendApplyList,
      CmdCode.FriendApplyOpera,
      CmdCode.FriendFind,
      NotifyName.FRIEND_OPERATE,
    ],
    () => {
      this.view.lbCount.text = friendCount();
      this.boxes[this.index]?.refresh();
    },
  );
}
