/** Fetches the features behind the login screen, and gives them their places before the first request to the game server. */
import { featureSteps, runSteps } from '../model/session/sessionSteps';
import { takeClasses } from './takeClasses';

let loading: Promise<void> | null = null;

/** Resolves when all features stand; after a failure the next call tries again. */
export function loadFeatures(): Promise<void> {
  loading ??= load().catch((error) => {
    loading = null;
    throw error;
  });
  return loading;
}

async function load() {
  const { featureClasses } = await import('./featureClasses');
  takeClasses(featureClasses);
  runSteps(featureSteps);
}
