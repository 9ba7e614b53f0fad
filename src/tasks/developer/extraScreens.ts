import { resetOnRestart } from '../../engine/index.ts';

/** `npm run dev` adds the samples to the screens that the panel opens by name. `open` is false for an unknown name. */
export const extraScreens = resetOnRestart<{ open: ((name: string) => boolean) | null }>({ open: null });
