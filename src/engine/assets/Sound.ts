/** What the player hears: one music, effects, a voice; each kind with its own volume and mute. */
import { clock } from '../Clock';
import { device } from '../device/current';
import type { PlayableSound, SoundRun } from '../device/Device';

export type SoundKind = 'music' | 'effects' | 'voice';

/** An effect that comes so many milliseconds late belongs to nothing on the screen any more. */
const LATEST = 1000;

interface Channel {
  volume: number;
  muted: boolean;
  runs: Set<Run>;
}

/** Something that was asked for and is not over. */
class Run {
  /** Null until it is loaded. */
  instance: SoundRun | null = null;
  private ownVolume = 1;

  constructor(
    readonly path: string,
    private readonly channel: Channel,
  ) {
    channel.runs.add(this);
  }

  /** 0 to 1, of the volume of its kind. */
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

/** One sound in the hands of who asked for it. */
export type PlayingSound = Pick<Run, 'volume' | 'stop'>;

const fraction = (value: number) => Math.min(1, Math.max(0, Number(value) || 0));

const newChannel = (): Channel => ({ volume: 1, muted: false, runs: new Set() });

class SoundPlayer {
  private readonly channels = { music: newChannel(), effects: newChannel(), voice: newChannel() };
  private readonly effects = new Map<string, Promise<PlayableSound | null>>();

  /** Changes the music; the one that plays already goes on. Asked for before the player's first tap, it starts with it. */
  playMusic(path: string, loop = true) {
    for (const run of this.channels.music.runs) if (run.path === path) return;
    this.stop('music');
    this.play('music', path, loop, 1);
  }

  /** The music that plays, or waits for the first tap. */
  get music(): string | undefined {
    return [...this.channels.music.runs].at(-1)?.path;
  }

  /** Plays an effect so many times in a row, or until it is stopped; null while effects are muted. */
  playEffect(path: string, loop = false, count = 1): PlayingSound | null {
    return this.channels.effects.muted ? null : this.play('effects', path, loop, count);
  }

  /** Speaks; who spoke before falls silent. */
  playVoice(path: string) {
    this.stop('voice');
    if (!this.channels.voice.muted) this.play('voice', path, false, 1);
  }

  /** Ends all of a kind, or only what comes from one file. */
  stop(kind: SoundKind, path?: string) {
    for (const run of this.channels[kind].runs) if (path === undefined || run.path === path) run.stop();
  }

  /** 0 to 1. */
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

  /** Muted music goes on unheard; effects and voices end. */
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
    // Nothing is heard before the first tap: music waits for it, all else would come late and in one burst.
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

  /** Effects come again and again, so they are kept; music and voices are long. */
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
