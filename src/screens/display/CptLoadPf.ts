import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component } from '../../engine/index.ts';

/** Loads a prefab in the background and adds it under its node. */
export class CptLoadPf extends Component {
  m_sPath = 'null';

  protected override start(): void {
    if (JSTools.isNullStr(this.m_sPath)) return;
    VeskAssetManager.loadAndCreatePf(this.m_sPath, this.node, (made) => {
      if (!this.isValid) made.destroy();
    });
  }
}
