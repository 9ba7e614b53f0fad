// The one door to the drawing library, so that it also loads where there is no screen.
import './withoutScreen.ts';

export * from 'pixi.js';
