// Everything that screens are built of, drawn by one hand. `npm run shot -- kit-things` and `kit-buttons` show it.
export * from './bars.tsx';
export * from './boxes.tsx';
export * from './buttons.tsx';
export { CentredGrid } from './CentredGrid.ts';
export * from './celebration.tsx';
export { JellyButton, JellyColour } from './JellyButton.ts';
export * from './layout.tsx';
export * from './marks.tsx';
export * from './resources.tsx';
export * from './style.ts';
export * from './text.tsx';
