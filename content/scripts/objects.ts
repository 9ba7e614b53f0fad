import { GD } from '../../src/base/define/GD.ts';
import { object, script, sound, together, wait } from './kit/index.ts';

/** How objects open once they are paid for. The camera needs half a second to get there. */
export default [
  script('ia_enter', {
    start: [
      together(object.focus(true), object.play('open')),
      wait(0.4),
      together(object.effect('eft_sparkle', 0, 90), sound(GD.SoundName.BuildUp)),
      wait(0.6),
      object.focus(false),
      object.interactOver(),
    ],
  }),
  script('ia_build', {
    start: [
      together(object.focus(true), object.play('open')),
      wait(0.5),
      together(object.effect('eft_building', 0, 90), sound(GD.SoundName.BuildUp)),
      wait(0.7),
      object.focus(false),
      object.interactOver(),
    ],
  }),
];
