import { samplePlayer } from './samplePlayer.ts';
import { screens } from './screens.ts';

const STYLE = `
  #screens { position: fixed; left: 0; top: 40%; font: 14px system-ui; color: #fff; background: #1e1433e0;
    border-radius: 0 10px 10px 0; max-height: 60%; overflow: auto; }
  #screens summary { padding: 6px 8px; cursor: pointer; list-style: none; }
  #screens button { display: block; width: 100%; padding: 6px 12px; border: 0; color: inherit; background: none;
    text-align: left; font: inherit; cursor: pointer; }
  #screens button:hover { background: #4a3873; }`;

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
