import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { engine, instantiate, type Node, type Prefab } from '../../engine/index.ts';
import { readVisitor } from '../../online/server/loginRecord.ts';
import { StoreLaunchScene } from './StoreLaunchScene.ts';
import { AgreeEvent } from './ViewAgree.ts';

/** Base class of the launch scenes whose store wants a new player to accept the user agreement before signing in. */
export abstract class AgreementLaunchScene extends StoreLaunchScene {
  m_ndLoginVisitor!: Node;
  m_pfAgreement!: Prefab;
  /** Whether a new player has to accept the agreement first. Then only returning visitors can log in as such. */
  m_bIsAgreement = false;

  protected override onDestroy(): void {
    engine.events.clearTarget(this);
  }

  /** Shows the prompt in place of the login panel, and signs in a player who agrees. Declining exits the app. */
  protected askForAgreement(loginPanel: Node, signIn: () => void): void {
    const visitor = readVisitor(this.recordKey);
    const onAgree = () => {
      loginPanel.active = true;
      // Most stores sign the player in at once, which leaves a returning visitor no choice.
      if (!visitor) signIn();
    };
    loginPanel.active = false;
    this.m_ndLoginVisitor.active = visitor !== null;
    engine.events.once(AgreeEvent.Agree, onAgree, this);
    engine.events.once(AgreeEvent.Exit, () => VeskJsb.callFunction('jsExitGame'), this);
    this.node.addChild(instantiate(this.m_pfAgreement));
  }
}
