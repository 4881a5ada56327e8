/** One of the cities that share the market. */
import { KFStallServerItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallServerItemUI';

export class KFStallServerItem extends KFStallServerItemUI {
  setData(name: string) {
    this.lbServer.text = name;
  }
}
