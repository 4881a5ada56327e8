/** Second script package of the mini-game, with all features. The host app runs it when the client requests it. */
import { featureClasses } from './featureClasses';
import { featurePackage } from './loadFeatures';

featurePackage.featureClasses = featureClasses;
