/** List entry with the name of a server whose players fight for stalls in the cross-server market. */
import { KFStallServerItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallServerItemUI';

export class KFStallServerItem extends KFStallServerItemUI {
  setData(name: string) {
    this.lbServer.text = name;
  }
}
