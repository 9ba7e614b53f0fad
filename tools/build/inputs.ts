/**
 * The builders, each with the folders and files of the project whose change makes a new build necessary. Its own module, a
 * folder of the same name beside it and the installed packages always count. It must depend on nothing else.
 *
 * The lists stand here because they are read before the builders, which load content.
 */
export const INPUTS: Record<string, string[]> = {
  art: ['content/art', 'content/tables'],
  fonts: ['content/texts', 'content/server.ts'],
  maps: [
    'content/maps',
    'content/art/ground/tiles.ts',
    'content/tables/InteractData.ts',
    'content/tables/kit/fieldMaps.ts',
    'content/tables/kit/foeRigs.ts',
    'content/tables/kit/foes.ts',
    'content/tables/kit/mazes.ts',
  ],
  scripts: [
    'content/scripts',
    // Scripts take their timings and sizes from these.
    'content/art/clips',
    'content/art/foeRigs.ts',
    'content/art/names.ts',
    'content/art/rigs.ts',
    'content/tables',
    'src/battle/enemies/rules.ts',
    'src/base/define',
    'src/battle/scripting/GOrderSet.ts',
    'src/battle/scripting/GScriptDefine.ts',
    'src/battle/scripting/GScriptVar.ts',
    'src/scripts/VeskScriptDefine.ts',
  ],
  sound: ['content/sound'],
  tables: [
    'content/tables',
    'content/texts',
    'content/art/names.ts',
    'content/art/rigs.ts',
    'src/base/data',
    'src/base/define',
    'src/base/tables',
  ],
};
