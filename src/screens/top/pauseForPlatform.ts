import { pauseWorld } from '../../base/events/worldPause.ts';
import { ViewLayers } from './ViewLayers.ts';

type Answer<Values extends unknown[]> = (...values: Values) => void;

/**
 * Pauses the world while the platform covers the game with an ad or a payment. The returned function wraps a callback
 * for its answer, after which the world goes on. Some platforms never answer, so it also goes on when the player has
 * closed all screens.
 */
export function pauseForPlatform(): <Values extends unknown[]>(answered?: Answer<Values>) => Answer<Values> {
  const resume = pauseWorld();
  ViewLayers.afterAllScreens(resume);
  return (answered) =>
    (...values) => {
      answered?.(...values);
      resume();
    };
}
