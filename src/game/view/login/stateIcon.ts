/** Icon for the state of a game server, such as full or under repair. */
import { EServerState } from '../../../login/account/EServerState';
import { PathUtil } from '../../../runtime/assets/PathUtil';

const icons: Partial<Record<EServerState, string>> = {
  [EServerState.Full]: 'dl_zt_01',
  [EServerState.WaitOpen]: 'dl_zt_02',
  [EServerState.Good]: 'dl_zt_03',
  [EServerState.Repair]: 'dl_zt_04',
  [EServerState.Close]: 'dl_zt_04',
};

/** Returns the path of the icon for a server's state, or an empty text if the state has no icon. */
export function stateIcon(state = EServerState.Good): string {
  const name = icons[state];
  return name ? PathUtil.getPreLoadIcon(name) : '';
}
