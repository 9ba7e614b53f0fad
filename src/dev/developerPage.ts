// What `npm run dev` adds to the game's page.
import { GD } from '../base/define/GD.ts';
import { engine, reportError } from '../engine/index.ts';
import { ServerTool } from '../online/server/ServerTool.ts';
import { extraScreens } from '../tasks/developer/extraScreens.ts';
import { hearFaults } from './hearFaults.ts';

// The developer panel opens samples by name. They import most of the game, so they wait until it runs.
async function offerSamples(): Promise<void> {
  const [{ screens }, { samplePlayer }] = await Promise.all([import('./screens.ts'), import('./samplePlayer.ts')]);
  let hasSampleData = false;
  extraScreens.open = (name) => {
    if (!Object.hasOwn(screens, name)) return false;
    if (!hasSampleData) samplePlayer();
    hasSampleData = true;
    screens[name]();
    return true;
  };
}
const STYLE = `
  #faults { position: fixed; left: 0; right: 0; top: 0; margin: 0; padding: 8px 12px; max-height: 40%; overflow: auto;
    font: 14px/1.4 system-ui; white-space: pre-wrap; color: #fff; background: #a32638f0; }
  #faults:empty { display: none; }`;

// Shows errors in a banner, for devices without a console. A tap puts it away.
const faults = document.createElement('pre');
faults.id = 'faults';
faults.onclick = () => faults.replaceChildren();
document.head.insertAdjacentHTML('beforeend', `<style>${STYLE}</style>`);
document.body.append(faults);
const tell = (fault: unknown) => faults.append(`${fault}\n`);
hearFaults(tell);
addEventListener('error', ({ error, message }) => tell(error ?? message));
addEventListener('unhandledrejection', ({ reason }) => tell(reason));

// In a second tab the engine starts only when the first one has saved.
while (!engine) await new Promise((resolve) => setTimeout(resolve, 10));
// The offline account is a developer's. With a server, the login's reply decides.
ServerTool.isGM = true;
engine.events.once(GD.OnMessage.GameResume, () => offerSamples().catch(reportError));
