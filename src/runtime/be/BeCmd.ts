/** Passes notifications about screens and requests to `BeMgr`, which logs what the player does. */
import { MGNotifyName } from '../../core/defs/MGNotifyName';
import type { Node } from '../../engine';
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import { BeMgr } from './BeMgr';
import { BeTransVO } from './BeTransVO';

interface OpenedScreen {
  /**
   * Not a boolean but the event type that is logged, such as `open_view` or `close_view`.
   */
  isOpen: string;
  mediatorName: string;
  logGUId: number;
  nameList: string;
  logStayTime: number;
  ext?: object;
}

/** Screens that show the rewards of many features. */
const REWARD_SCREENS = ['DressDetailView', 'ItemRewardDialog'];

/**
 * Handlers by notification name. `execute` ignores a name that has no entry here.
 */
const actions: Record<string, (be: BeMgr, body: any) => void> = {
  [MGNotifyName.SEND_BE_NET_ADD_CMD](be, { req, cmdCode }: { req: any; cmdCode: string }) {
    const operationId = be.getOperationId(cmdCode);
    // `getOperationId` returns an empty text if no tap is known. The request then stays as it is,
    // without either field.
    if (operationId) Object.assign(req, { operationId, uiPath: be.getFromType(cmdCode) });
  },
  [MGNotifyName.SEND_BE_NET_REMOVE_CMD](be, { messageId }: { messageId: string }) {
    be.removeCode(messageId);
  },
  [MGNotifyName.SEND_BE_OPEN_CMD](be, screen: OpenedScreen) {
    const { isOpen, mediatorName, logGUId, nameList, logStayTime, ext } = screen;
    // Has to come before `removeView`, which deletes the stored origin that `sendBehaviorResult`
    // needs to name the tap that closed the screen.
    be.sendBehaviorResult(isOpen, mediatorName, logGUId, nameList, logStayTime, ext);
    if (isOpen === 'close_view') be.removeView(mediatorName);
  },
  [MGNotifyName.SEND_BE_CLOSE_CMD](be, { target, mediatorName }: { target: Node; mediatorName: string }) {
    // Uses the last tap recorded for the control, and logs a new one only if there is none. The
    // later `close_view` record then carries the id of this tap.
    const record = be.getVO(target) ?? be.onClickStage(target);
    if (record?.operationId) be.bindView(mediatorName, BeTransVO.createById(record.operationId));
  },
  [MGNotifyName.SEND_BE_NET_BIND_VIEW_CMD](
    be,
    { target, views, cmdCode = '-1' }: { target: Node; views: string[]; cmdCode?: string },
  ) {
    // Comes first because it records a tap if the control has no recent one. `getVO` below then
    // finds the record whose id the screens share.
    be.bindCode(target, cmdCode);
    const record = be.getVO(target);
    if (record) be.bindViews(views, BeTransVO.createById(record.operationId));
  },
  [MGNotifyName.SEND_BE_NET_BIND_CODE_CMD](be, { target, cmdCode }: { target: Node; cmdCode: string }) {
    be.bindCode(target, cmdCode);
  },
  [MGNotifyName.SEND_BE_NET_REWARD_CMD](be, { operationId }: { operationId: string }) {
    be.bindViews(REWARD_SCREENS, BeTransVO.createById(operationId));
  },
};

export class BeCmd extends Command {
  override execute(notification: Notification) {
    actions[notification.getName()]?.(BeMgr.it, notification.getBody());
  }
}
