// A file of its own, so that the first screens can use it without downloading the kit.
import { Align } from '../../engine/index.ts';

/** Stretches its node over all of its parent. */
export const Fill = () => <Align left={0} right={0} top={0} bottom={0} />;
