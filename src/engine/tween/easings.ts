/** Turns the passed share of the time (0 to 1) into the passed share of the way. */
export type Easing = (t: number) => number;

const bounceOut: Easing = (t) => {
  const n = 7.5625;
  if (t < 1 / 2.75) return n * t * t;
  const [from, rest] = t < 2 / 2.75 ? [1.5, 0.75] : t < 2.5 / 2.75 ? [2.25, 0.9375] : [2.625, 0.984375];
  const s = t - from / 2.75;
  return n * s * s + rest;
};

// Each family by its way in; out is the same way mirrored, in-out joins two halves.
const ways = {
  quad: (t: number) => t ** 2,
  cubic: (t: number) => t ** 3,
  quart: (t: number) => t ** 4,
  quint: (t: number) => t ** 5,
  sine: (t: number) => (t === 1 ? 1 : 1 - Math.cos((t * Math.PI) / 2)),
  expo: (t: number) => (t === 0 ? 0 : 2 ** (10 * (t - 1))),
  circ: (t: number) => 1 - Math.sqrt(1 - t * t),
  elastic: (t: number) =>
    t === 0 || t === 1 ? t : -(2 ** (10 * (t - 1))) * Math.sin(((t - 1 - 0.075) * 2 * Math.PI) / 0.3),
  back: (t: number) => t * t * (2.70158 * t - 1.70158),
  bounce: (t: number) => 1 - bounceOut(1 - t),
} satisfies Record<string, Easing>;

type Family = keyof typeof ways;
/** The names by which tweens and clips choose a way to move. */
export type EasingName = 'linear' | 'smooth' | 'fade' | `${Family}${'In' | 'Out' | 'InOut'}`;

/** Every way to move, by name. */
export const easings = {
  linear: (t) => t,
  smooth: (t) => t * t * (3 - 2 * t),
  fade: (t) => t * t * t * (t * (6 * t - 15) + 10),
} as Record<EasingName, Easing>;

for (const [family, way] of Object.entries(ways) as [Family, Easing][]) {
  easings[`${family}In`] = way;
  easings[`${family}Out`] = (t) => 1 - way(1 - t);
  easings[`${family}InOut`] = (t) => (t < 0.5 ? way(2 * t) / 2 : 1 - way(2 - 2 * t) / 2);
}
// The same way as above, in one step: nearly every key of every clip takes it.
easings.sineInOut = (t) => (1 - Math.cos(t * Math.PI)) / 2;
