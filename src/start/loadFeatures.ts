/** Fetches the features behind the login screen, and gives them their places before the first request to the game server. */
import { loadHostPackage } from '../engine/device/host/loadHostPackage';
import { featureSteps, runSteps } from '../model/session/sessionSteps';
import { type Modules, takeClasses } from './takeClasses';

let loading: Promise<void> | null = null;

/** What the mini-game's second package brings. */
export const featurePackage: { featureClasses: Modules } = { featureClasses: {} };

/** Resolves when all features stand; after a failure the next call tries again. */
export function loadFeatures(): Promise<void> {
  loading ??= load().catch((error) => {
    loading = null;
    throw error;
  });
  return loading;
}

async function load() {
  const { featureClasses } = import.meta.env?.VITE_MINIGAME ? await loadPackage() : await import('./featureClasses');
  takeClasses(featureClasses);
  runSteps(featureSteps);
}

async function loadPackage() {
  await loadHostPackage('features');
  return featurePackage;
}
