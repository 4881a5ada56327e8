/** Plays music, effects and voices. Each of these kinds has its own volume and can be muted. */
import { clock } from '../Clock';
import { device } from '../device/current';
import type { PlayableSound, SoundRun } from '../device/Device';

export type SoundKind = 'music' | 'effects' | 'voice';

/** Milliseconds. Effects that take longer to load aren't played, because the screen may have changed by then. */
const LATEST = 1000;

/** Settings for one kind of sound (music, effects or voices), and all sounds of this kind that haven't ended. */
interface Channel {
  volume: number;
  muted: boolean;
  runs: Set<Run>;
}

/** Sound that was requested and hasn't ended yet. */
class Run {
  /** Null until the sound plays. */
  instance: SoundRun | null = null;
  private ownVolume = 1;

  constructor(
    readonly path: string,
    private readonly channel: Channel,
  ) {
    channel.runs.add(this);
  }

  /** Volume of this sound, from 0 to 1, before it is multiplied by the volume for all sounds of its kind. */
  get volume() {
    return this.ownVolume;
  }

  set volume(volume: number) {
    this.ownVolume = fraction(volume);
    this.applyVolume();
  }

  get heardVolume() {
    return this.channel.volume * this.ownVolume;
  }

  applyVolume() {
    if (this.instance) this.instance.volume = this.heardVolume;
  }

  stop() {
    this.channel.runs.delete(this);
    this.instance?.stop();
  }
}

/** Lets the caller stop a sound or change its volume. */
export type PlayingSound = Pick<Run, 'volume' | 'stop'>;

const fraction = (value: number) => Math.min(1, Math.max(0, Number(value) || 0));

const newChannel = (): Channel => ({ volume: 1, muted: false, runs: new Set() });

class SoundPlayer {
  private readonly channels = { music: newChannel(), effects: newChannel(), voice: newChannel() };
  private readonly effects = new Map<string, Promise<PlayableSound | null>>();

  /**
   * Replaces the current music, unless the same file already plays. Browsers play nothing before the player's first
   * tap, so music that is requested earlier starts with that tap.
   */
  playMusic(path: string, loop = true) {
    for (const run of this.channels.music.runs) if (run.path === path) return;
    this.stop('music');
    this.play('music', path, loop, 1);
  }

  /** Path of the current music, even if it is still waiting for the player's first tap. */
  get music(): string | undefined {
    return [...this.channels.music.runs].at(-1)?.path;
  }

  /** Plays an effect `count` times, or endlessly if `loop` is true. Returns null if effects are muted. */
  playEffect(path: string, loop = false, count = 1): PlayingSound | null {
    return this.channels.effects.muted ? null : this.play('effects', path, loop, count);
  }

  /** Plays a recorded voice, and stops the previous one. */
  playVoice(path: string) {
    this.stop('voice');
    if (!this.channels.voice.muted) this.play('voice', path, false, 1);
  }

  /** Stops all sounds of a kind, or only those from one file. */
  stop(kind: SoundKind, path?: string) {
    for (const run of this.channels[kind].runs) if (path === undefined || run.path === path) run.stop();
  }

  /** Volume of all sounds of this kind, from 0 to 1. */
  volume(kind: SoundKind): number {
    return this.channels[kind].volume;
  }

  setVolume(kind: SoundKind, volume: number) {
    const channel = this.channels[kind];
    channel.volume = fraction(volume);
    for (const run of channel.runs) run.applyVolume();
  }

  isMuted(kind: SoundKind): boolean {
    return this.channels[kind].muted;
  }

  /** Mutes or unmutes a kind of sound. Muted music continues silently, but effects and voices stop. */
  mute(kind: SoundKind, muted: boolean) {
    const channel = this.channels[kind];
    channel.muted = muted;
    if (muted && kind !== 'music') this.stop(kind);
    for (const { instance } of channel.runs) if (instance) instance.muted = muted;
  }

  private play(kind: SoundKind, path: string, loop: boolean, count: number): PlayingSound | null {
    if (!device.hasSound) return null;
    const run = new Run(path, this.channels[kind]);
    void this.load(kind, run, loop, count);
    return run;
  }

  private async load(kind: SoundKind, run: Run, loop: boolean, count: number) {
    const { runs } = this.channels[kind];
    const asked = clock.now();
    const sound = await (kind === 'effects' ? this.effect(run.path) : device.readSound(run.path));
    if (!runs.has(run)) return;
    if (kind === 'effects' && !loop && clock.now() - asked > LATEST) return void runs.delete(run);
    // Browsers play nothing before the player's first tap. Music waits for this tap. Effects and voices are dropped:
    // they would be late, and all play together.
    if (sound && (kind === 'music' || sound.isOpen)) this.start(kind, run, sound, loop, count);
    else runs.delete(run);
  }

  private start(kind: SoundKind, run: Run, sound: PlayableSound, loop: boolean, count: number) {
    const { muted, runs } = this.channels[kind];
    const complete = () => {
      run.instance = null;
      if (count > 1 && runs.has(run)) this.start(kind, run, sound, loop, count - 1);
      else runs.delete(run);
    };
    run.instance = sound.play({ loop, volume: run.heardVolume, muted, complete });
  }

  /**
   * Loads an effect. Effects stay in memory because they are played often; music and voices don't, because they are
   * large.
   */
  private effect(path: string): Promise<PlayableSound | null> {
    let effect = this.effects.get(path);
    if (!effect) {
      effect = device.readSound(path);
      this.effects.set(path, effect);
      void effect.then((sound) => sound ?? this.effects.delete(path));
    }
    return effect;
  }
}

export const sounds = new SoundPlayer();
