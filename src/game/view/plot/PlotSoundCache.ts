/**
 * Plays the music and up to two sounds of a story scene. They continue if the next line has the same music or sounds.
 */
import type { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { type PlayingSound, sounds, timer } from '../../../engine';
import { MusicManager } from '../../../runtime/assets/MusicManager';

interface Cue {
  id: string;
  loop: boolean;
  delay: number;
  /** From 0 to 1. */
  volume: number;
}

/** Parses a text such as "29_1_0_80": id, 1 to repeat, delay in milliseconds, volume in percent. */
function cueOf(text: string): Cue {
  const [id, loop, delay, volume] = text.split('_');
  return { id, loop: loop === '1', delay: Number(delay) || 0, volume: Number(volume) / 100 };
}

class SoundChannel {
  private id = '';
  private playing: PlayingSound | null = null;

  set(text: string) {
    const cue = text ? cueOf(text) : null;
    if (cue?.id === this.id) return;
    this.clear();
    if (!cue) return;
    this.id = cue.id;
    if (cue.delay > 0) timer.once(cue.delay, this, this.start, [cue]);
    else this.start(cue);
  }

  clear() {
    timer.clearAll(this);
    this.playing?.stop();
    this.playing = null;
    this.id = '';
  }

  private start({ id, loop, volume }: Cue) {
    this.playing = MusicManager.ins().playSound(id, loop);
    if (this.playing) this.playing.volume = volume;
  }
}

export class PlotSoundCache {
  /** Music volume from the player's settings. It is restored at the end of the scene. */
  private readonly volume = sounds.volume('music');
  private musicId = 0;
  private readonly channels = [new SoundChannel(), new SoundChannel()];

  /** `playMusic` plays background music, or stops it if the id is null. */
  constructor(private readonly playMusic: (id: eBackgroundMusic | null, loop?: boolean) => void) {}

  setBgm(text: string) {
    const cue = text ? cueOf(text) : null;
    if (cue && Number(cue.id) === this.musicId) return;
    this.clearMusic();
    if (!cue) return;
    this.musicId = Number(cue.id);
    if (cue.delay > 0) timer.once(cue.delay, this, this.startMusic, [cue]);
    else this.startMusic(cue);
  }

  setSound(first: string, second: string) {
    this.channels[0].set(first);
    this.channels[1].set(second);
  }

  dispose() {
    this.clearMusic();
    for (const channel of this.channels) channel.clear();
    sounds.setVolume('music', this.volume);
  }

  private clearMusic() {
    timer.clearAll(this);
    this.musicId = 0;
    this.playMusic(null);
  }

  private startMusic({ id, loop, volume }: Cue) {
    this.playMusic(Number(id), loop);
    sounds.setVolume('music', this.volume * volume);
  }
}
