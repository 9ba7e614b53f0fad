import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component } from '../../engine/index.ts';

/** Puts a prefab under its node as soon as that is loaded, so that the rest need not wait for it. */
export class CptLoadPf extends Component {
  m_sPath = 'null';

  protected override start(): void {
    if (JSTools.isNullStr(this.m_sPath)) return;
    VeskAssetManager.loadAndCreatePf(this.m_sPath, this.node, (made) => {
      if (!this.isValid) made.destroy();
    });
  }
}
