/**
 * What event scripts are written with. Every file below content/scripts but this folder has
 * `export default [script(…), …]`:
 *
 *   script('hero_1', {
 *     attack: [
 *       hero.bySkill(
 *         [hero.play('attack'), wait(0.25), hero.attack(), wait(0.3)],
 *         [hero.play('skill1'), wait(0.5), hero.attack(), wait(0.25)],
 *       ),
 *       hero.attackOver(),
 *     ],
 *   })
 */
export * from './flow.ts';
export * from './lessons.ts';
export * from './orders.ts';
export { type Step, script, type WrittenScript } from './script.ts';
