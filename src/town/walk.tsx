import { VeskAssetManager } from '../base/assets/VeskAssetManager.ts';
import { GMusic } from '../base/audio/GMusic.ts';
import { AD } from '../base/define/AD.ts';
import { GD } from '../base/define/GD.ts';
import { PROJECT } from '../base/settings/project.ts';
import { game, MAIN_MAP_ID } from '../battle/running.ts';
import { GScriptParser } from '../battle/scripting/GScriptParser.ts';
import { AssetType, assets, type Bundle, engine, instantiate, physics } from '../engine/index.ts';
import { ChannelConfig } from '../online/channel/ChannelConfig.ts';
import { GRecord } from '../record/GRecord.ts';
import { GViewTop } from '../screens/GViewTop.ts';
import { VeskScript } from '../scripts/VeskScript.ts';
import { wire } from '../wiring.ts';

/** Starts the interface and opens the town below it. */
export async function openTown(): Promise<void> {
  wire();
  physics().setGroups(PROJECT.groups, PROJECT.collisions);
  const { Load, Game, Data, Sound } = AD.BundleName;
  const load = await assets.loadBundle(Load);
  engine.scene.addChild(instantiate(await load.load('prefab/GViewTop', AssetType.Prefab)));
  const [, sounds, data] = await Promise.all([Game, Sound, Data].map((name) => assets.loadBundle(name)));
  const release = GViewTop.holdInputAndWait();
  try {
    await VeskAssetManager.loadDataBase();
    ChannelConfig.language = GRecord.deviceLanguage();
    GViewTop.instance?.initAfterLoadDatabase();
    await VeskScript.loadScriptSystem(data, '');
    GScriptParser.instance.initGMCScriptParser();
    await enterTown();
  } finally {
    release();
  }
  await startSounds(sounds);
}

/** The town is there by now; without sounds it is still worth a walk. */
async function startSounds(sounds: Bundle): Promise<void> {
  try {
    await GMusic.initMusic(sounds, '');
  } catch {
    return; // which clips are missing has been logged
  }
  GMusic.soundSwitch = true;
  GMusic.playBGM(GD.BgmName.Town);
}

function enterTown(): Promise<void> {
  GViewTop.loadView(AD.CptName.ViewItemInfo, GViewTop.instance?.topGameUI);
  return new Promise<void>((launched) =>
    GViewTop.changeScene(AD.SceneName.Game, () => {
      game.startMapId = MAIN_MAP_ID;
      launched();
    }),
  );
}
