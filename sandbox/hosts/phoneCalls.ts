/** Types of messages between the mini-game's worker (`noPage.ts`) and the page that imitates its phone (`phone.ts`). */

export interface Size {
  windowWidth: number;
  windowHeight: number;
  pixelRatio: number;
}

export interface Finger {
  identifier: number;
  clientX: number;
  clientY: number;
}

/**
 * Argument of an SDK function. A callback can't be sent, so the number under which the worker has stored it is sent
 * instead.
 */
export type Value = unknown | { answer: number };

export type FromPhone =
  | {
      kind: 'start';
      screen: OffscreenCanvas;
      size: Size;
      system: object;
      stored: Record<string, string>;
      /** Address of the folder with the game's scripts. */
      scripts: string;
    }
  | { kind: 'touch'; type: 'start' | 'move' | 'end' | 'cancel'; finger: Finger }
  | { kind: 'resize'; size: Size }
  | { kind: 'hide' | 'show' | 'audible' }
  | { kind: 'typed'; event: 'input' | 'confirm' | 'complete'; value: string }
  | { kind: 'answer'; id: number; values: unknown[] }
  | { kind: 'ended'; id: number }
  | { kind: 'door'; id: number; operation: string; values: unknown[] };

export type ToPhone =
  | { kind: 'sdk'; sdk: string; operation: string; values: Value[] }
  | { kind: 'keyboard'; isOpen: boolean; text?: string; longest?: number }
  | { kind: 'line'; text: string }
  | {
      kind: 'sound';
      id: number;
      change: { src?: string; loop?: boolean; volume?: number; play?: boolean; currentTime?: number };
    }
  | { kind: 'store'; key: string; text: string | null }
  | { kind: 'answer'; id: number; value: unknown }
  | { kind: 'fault'; text: string };
