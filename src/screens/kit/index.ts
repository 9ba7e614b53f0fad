// The widgets that screens are built of. `npm run shot -- kit-things` and `kit-buttons` show it.
export * from './bars.tsx';
export * from './boxes.tsx';
export * from './buttons.tsx';
export { CentredGrid } from './CentredGrid.ts';
export * from './celebration.tsx';
export { Fill } from './Fill.tsx';
export { FitWidth } from './FitWidth.ts';
export * from './fields.tsx';
export { JellyButton, JellyColour } from './JellyButton.ts';
export * from './layout.tsx';
export * from './marks.tsx';
export * from './oneLine.ts';
export * from './Picture.tsx';
export * from './parts.ts';
export * from './resources.tsx';
export * from './style.ts';
export { TabBar } from './TabBar.ts';
export * from './text.tsx';
