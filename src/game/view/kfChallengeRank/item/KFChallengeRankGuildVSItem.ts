/** Label with the first server whose guilds compete in a cross-server contest (跨服冲榜). A tap shows all servers. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { KFChallengeRankGuildVSItemUI } from '../../../../gen/ui/ui/kfChallengeRank/item/KFChallengeRankGuildVSItemUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { KFChallengeGuildRankProxy } from '../../../../model/kfRankActivity/KFChallengeGuildRankProxy';

/**
 * Shows the name of a contest's first server and passes taps to the callback it is given.
 * `setData` can be called again at any time, since it replaces text, visibility and tap handler
 * together.
 */
export class KFChallengeRankGuildVSItem extends KFChallengeRankGuildVSItemUI {
  override $varName = 'KFChallengeRankGuildVSItem';

  setData(activityId: string, open: () => void) {
    const [first] = KFChallengeGuildRankProxy.re.getServerIds(activityId) ?? [];
    // Without server ids, or with one that isn't known, the label is hidden.
    const server = first === undefined ? null : AccountManager.ins().getServerById(first);
    this.lbServers.text = server ? StringUtil.format(Lang.x33, server.name) : '';
    this.visible = !!server;
    // Otherwise each further `setData` would add a handler, and one tap would call `open` several
    // times.
    this.offAllCaller(this);
    this.on(NodeEvent.Tap, this, open);
  }
}
