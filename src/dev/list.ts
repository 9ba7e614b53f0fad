import { hearFaults } from './hearFaults.ts';
import { samplePlayer } from './samplePlayer.ts';
import { screens } from './screens.ts';

const STYLE = `
  #screens { position: fixed; left: 0; top: 40%; font: 14px system-ui; color: #fff; background: #1e1433e0;
    border-radius: 0 10px 10px 0; max-height: 60%; overflow: auto; }
  #screens summary { padding: 6px 8px; cursor: pointer; list-style: none; }
  #screens button { display: block; width: 100%; padding: 6px 12px; border: 0; color: inherit; background: none;
    text-align: left; font: inherit; cursor: pointer; }
  #screens button:hover { background: #4a3873; }
  #faults { position: fixed; left: 0; right: 0; top: 0; margin: 0; padding: 8px 12px; max-height: 40%; overflow: auto;
    font: 14px/1.4 system-ui; white-space: pre-wrap; color: #fff; background: #a32638f0; }
  #faults:empty { display: none; }`;

// Opens any screen with its sample data, over the running game.
const list = document.createElement('details');
list.id = 'screens';
list.innerHTML = `<style>${STYLE}</style><summary title="Open a screen with sample data">☰</summary>`;
let isNew = true;
for (const [name, open] of Object.entries(screens)) {
  const button = document.createElement('button');
  button.textContent = name;
  button.onclick = () => {
    list.open = false;
    if (isNew) samplePlayer();
    isNew = false;
    open();
  };
  list.append(button);
}
document.body.append(list);

// Tells what went wrong where nobody looks at the console, or where there is none. A tap on it puts it away.
const faults = document.createElement('pre');
faults.id = 'faults';
faults.onclick = () => faults.replaceChildren();
document.body.append(faults);
const tell = (fault: unknown) => faults.append(`${fault}\n`);
hearFaults(tell);
addEventListener('error', ({ error, message }) => tell(error ?? message));
addEventListener('unhandledrejection', ({ reason }) => tell(reason));
