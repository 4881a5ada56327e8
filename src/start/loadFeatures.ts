/** Loads the code of all features while the login screen is open, and registers their classes. */
import { loadHostPackage } from '../engine/device/host/loadHostPackage';
import { featureSteps, runSteps } from '../model/session/sessionSteps';
import { type Modules, takeClasses } from './takeClasses';

let loading: Promise<void> | null = null;

/**
 * Classes of all features. Stays empty in web pages. If the client runs as a mini-game inside a host app, the
 * mini-game's second script package fills it.
 */
export const featurePackage: { featureClasses: Modules } = { featureClasses: {} };

/** Resolves when all features are loaded and registered. If this fails, the next call tries again. */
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
