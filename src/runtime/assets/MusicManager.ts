/** Plays music, sound effects and voices by name, and saves the player's volume settings on the device. */
import { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { localStore } from '../../core/util/localStore';
import { type PlayingSound, type SoundKind, sounds } from '../../engine';
import { BaseManager } from '../../framework/BaseManager';

const tracks: Record<eBackgroundMusic, string> = {
  [eBackgroundMusic.Building]: 'bin/sound/music/building.mp3',
  [eBackgroundMusic.Home]: 'bin/sound/music/home.mp3',
  [eBackgroundMusic.Mainline]: 'bin/sound/music/mainline.mp3',
  [eBackgroundMusic.MainlineMap]: 'bin/sound/music/mainlineMap.mp3',
  [eBackgroundMusic.Soulmate]: 'bin/sound/music/soulmate.mp3',
  [eBackgroundMusic.dress]: 'bin/sound/music/dress.mp3',
  [eBackgroundMusic.Fight]: 'bin/sound/music/fight.mp3',
  [eBackgroundMusic.WishTree]: 'bin/sound/music/wishTree.mp3',
  [eBackgroundMusic.Guild]: 'bin/sound/music/guild.mp3',
  [eBackgroundMusic.vehicle]: 'bin/sound/music/vehicle.mp3',
  [eBackgroundMusic.Arena]: 'bin/sound/music/arena.mp3',
};

const effectPath = (name: string) => `bin/sound/${name}.mp3`;

interface Choice {
  volume: number;
  muted: boolean;
}

const CHOICES = 'sound';
const kinds: readonly SoundKind[] = ['music', 'effects', 'voice'];

export class MusicManager extends BaseManager {
  /** Applies the saved volume settings. */
  static init() {
    const choices = localStore.getJson<Partial<Record<SoundKind, Choice>>>(CHOICES, {});
    for (const kind of kinds) {
      const { volume = 1, muted = false } = choices[kind] ?? {};
      sounds.setVolume(kind, volume);
      sounds.mute(kind, muted);
    }
  }

  playMusicById(id: eBackgroundMusic, loop = true) {
    if (tracks[id]) sounds.playMusic(tracks[id], loop);
  }

  playMusic(name: string, loop = true) {
    sounds.playMusic(`bin/sound/music/${name}.mp3`, loop);
  }

  stopMusic() {
    sounds.stop('music');
  }

  /** Plays a sound effect. Returns it so that the caller can change its volume, or null if sound effects are muted. */
  playSound(name: string, loop = false): PlayingSound | null {
    return sounds.playEffect(effectPath(name), loop);
  }

  playSoundByCount(name: string, count: number) {
    sounds.playEffect(effectPath(name), false, count);
  }

  stopSound(name: string) {
    sounds.stop('effects', effectPath(name));
  }

  /** Plays a file from the sound folder, such as "soulmate/greeting". */
  playVoice(name: string) {
    sounds.playVoice(effectPath(name));
  }

  stopVoice() {
    sounds.stop('voice');
  }

  /** Stops all sounds. Called at logout. */
  dispose() {
    for (const kind of kinds) sounds.stop(kind);
  }

  // ---- volume settings, which are saved; to change a volume only for a moment, use the engine's `sounds`

  get musicVolume() {
    return sounds.volume('music');
  }

  set musicVolume(volume: number) {
    setVolume('music', volume);
  }

  get musicSoundeffects() {
    return sounds.volume('effects');
  }

  set musicSoundeffects(volume: number) {
    setVolume('effects', volume);
  }

  get musicVoiceEffects() {
    return sounds.volume('voice');
  }

  set musicVoiceEffects(volume: number) {
    setVolume('voice', volume);
  }

  get mutedMusic() {
    return sounds.isMuted('music');
  }

  set mutedMusic(muted: boolean) {
    mute('music', muted);
  }

  get mutedSoundeffectc() {
    return sounds.isMuted('effects');
  }

  set mutedSoundeffectc(muted: boolean) {
    mute('effects', muted);
  }

  get mutedVoiceEffectc() {
    return sounds.isMuted('voice');
  }

  set mutedVoiceEffectc(muted: boolean) {
    mute('voice', muted);
  }
}

function setVolume(kind: SoundKind, volume: number) {
  sounds.setVolume(kind, volume);
  keepChoices();
}

function mute(kind: SoundKind, muted: boolean) {
  sounds.mute(kind, muted);
  keepChoices();
}

function keepChoices() {
  const choices = kinds.map((kind) => [kind, { volume: sounds.volume(kind), muted: sounds.isMuted(kind) }]);
  localStore.setJson(CHOICES, Object.fromEntries(choices));
}
