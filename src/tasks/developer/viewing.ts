// Zoom and background colours of the test views.

export const clampZoom = (zoom: number): number => Math.min(Math.max(zoom, 0.5), 3);

/** The zoom so many tenths further, rounded so that repeated steps do not drift. */
export const stepZoom = (zoom: number, tenths: number): number => clampZoom(Math.round(zoom * 10 + tenths) / 10);

export const zoomText = (zoom: number): string => `${Math.round(zoom * 100)}%`;

const KEY_COLOURS = [0xff0000, 0x00ff00, 0x0000ff];

/** Red, green and blue in turn. They are pure, so that a recorded figure can be keyed out. */
export const keyColour = (changes: number): number => KEY_COLOURS[changes % KEY_COLOURS.length];
