/** Portrait of a player who advertises the guild, or an empty slot for a partner. */
import type { CmdGuildPublicityPlayerVO } from '../../../../gen/proto/guildPublicity_pb';
import { GuildPublicityPlayerItemUI } from '../../../../gen/ui/ui/guildPublicity/item/GuildPublicityPlayerItemUI';
import { GlobalData } from '../../../../model/player/GlobalData';
import type { Personality } from '../../../../model/player/PlayerData';

export class GuildPublicityPlayerItem extends GuildPublicityPlayerItemUI {
  override $varName = 'GuildPublicityPlayerItem';

  /** Shows `player` if given, otherwise the logged-in player if `playerId` is theirs, otherwise an empty slot. */
  setPlayerItem(playerId: number, player?: CmdGuildPublicityPlayerVO) {
    if (player) this.show(player.nickname, player.playerPersonality);
    else if (playerId === GlobalData.player.playerId)
      this.show(GlobalData.player.nickname, GlobalData.player.personality);
    else this.showNone('');
  }

  showNone(text: string) {
    this.setTaken(false);
    this.lbNone.text = text;
  }

  hideName() {
    this.imgName.visible = this.lbName.visible = false;
  }

  private show(name: string, personality: readonly Personality[]) {
    this.setTaken(true);
    this.lbName.text = name;
    this.head.setData(personality);
  }

  private setTaken(isTaken: boolean) {
    this.head.visible = this.imgName.visible = this.lbName.visible = isTaken;
    this.boxNone.visible = this.lbNone.visible = !isTaken;
  }
}
