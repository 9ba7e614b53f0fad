import type { Page, Sheet } from './Platform.ts';

/**
 * Sheets look like the game's own dialogs: lengths are in units of the design canvas, and its fonts are used once they
 * are loaded.
 */
const STYLE = `
.sheet { --unit: calc(min(100vw, 56.25vh) / 720); position: fixed; inset: 0; z-index: 10; display: grid;
  place-content: center; background: #1e1433cc; color: #fff; text-align: center; touch-action: manipulation;
  font: 800 calc(30 * var(--unit)) / 1.4 font-text, font-chinese_text, ui-rounded, system-ui, sans-serif;
  font-synthesis: none; }
.sheet h1, .sheet button { font-family: font-title, font-chinese_title, ui-rounded, system-ui, sans-serif; }
.sheet.end { background: #1e1433; }
.sheet > div { box-sizing: border-box; width: calc(620 * var(--unit)); padding: calc(44 * var(--unit));
  background: #3a2a5c; border: calc(9 * var(--unit)) solid #8d76d8; border-radius: calc(44 * var(--unit));
  outline: calc(5 * var(--unit)) solid #2b1d40; }
.sheet h1 { margin: 0 0 calc(20 * var(--unit)); font-size: calc(42 * var(--unit)); line-height: 1.2; }
.sheet p { margin: 0 0 calc(36 * var(--unit)); color: #cfc3ec; white-space: pre-line; overflow-wrap: anywhere; }
.sheet output { display: block; margin-bottom: calc(28 * var(--unit)); font-size: calc(64 * var(--unit)); }
.sheet button { display: block; width: 100%; height: calc(96 * var(--unit)); margin-top: calc(16 * var(--unit));
  font-weight: inherit; font-size: calc(34 * var(--unit)); color: #2b1d40; background: #6cc0ff; cursor: pointer;
  border: calc(5 * var(--unit)) solid #2b1d40; border-radius: calc(36 * var(--unit));
  box-shadow: inset 0 calc(-11 * var(--unit)) #3f86e4; }
.sheet button:first-of-type { background: #ffc64d; box-shadow: inset 0 calc(-11 * var(--unit)) #f0952f; }
.sheet button:active { transform: scale(0.95); }`;

function make<K extends keyof HTMLElementTagNameMap>(tag: K, text = ''): HTMLElementTagNameMap[K] {
  const element = document.createElement(tag);
  element.textContent = text;
  return element;
}

function show({ title, text, buttons }: Sheet, answer: (button: number) => void) {
  if (!document.getElementById('sheet-style')) {
    const style = make('style', STYLE);
    style.id = 'sheet-style';
    document.head.append(style);
  }
  const cover = make('div');
  cover.className = 'sheet';
  cover.setAttribute('role', 'alertdialog');
  cover.setAttribute('aria-modal', 'true');
  cover.setAttribute('aria-label', `${title} ${text}`.trim());
  // A click beside its buttons leaves the keyboard here.
  cover.tabIndex = -1;
  // The tap in the game that opens it ends on it, as a click on whatever button has come to lie there.
  let begun = false;
  cover.onpointerdown = () => {
    begun = true;
  };
  cover.onkeydown = (event) => {
    event.stopPropagation(); // or the keys would also steer the game
    // Like a tap beside a dialog of the game, Escape refuses if the player can.
    if (event.key === 'Escape') answer(Math.min(1, buttons.length - 1));
    // The key that was held when it opened answers nothing.
    else if (event.repeat) event.preventDefault();
    else if (event.key === 'Tab') {
      event.preventDefault();
      const all = [...panel.querySelectorAll('button')];
      const focused = all.indexOf(document.activeElement as HTMLButtonElement);
      all.at((focused + (event.shiftKey ? -1 : 1)) % all.length)?.focus();
    }
  };
  const panel = make('div');
  if (title) panel.append(make('h1', title));
  panel.append(make('p', text));
  for (const [i, caption] of buttons.entries()) {
    const button = make('button', caption);
    button.onclick = ({ detail }) => {
      const byKey = detail === 0;
      if (begun || byKey) answer(i);
    };
    panel.append(button);
  }
  cover.append(panel);
  document.body.append(cover);
  panel.querySelector('button')?.focus({ preventScroll: true });
  return { cover, panel };
}

/** The old way to copy, for pages on plain http, which have no clipboard. */
function copySelected(text: string): boolean {
  const field = make('textarea', text);
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  return isCopied;
}

/** The web page around the game. */
export const browserPage: Page = {
  get address() {
    return document.baseURI;
  },

  openUrl(address) {
    if (/^https?:/i.test(address)) window.open(address, '_blank', 'noopener');
  },

  async copyText(text) {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return copySelected(text);
    }
  },

  async share(text, address) {
    // Desktop browsers without a share sheet copy it, so that the player can paste it.
    if (!navigator.share) return this.copyText(address ? `${text} ${address}` : text);
    try {
      await navigator.share({ text, url: address });
      return true;
    } catch {
      return false;
    }
  },

  ask(sheet) {
    return new Promise((resolve) => {
      let left = sheet.seconds ?? 0;
      let ticking = 0;
      const close = (answer: number) => {
        clearInterval(ticking);
        cover.remove();
        resolve(answer);
      };
      const { cover, panel } = show(sheet, close);
      if (!left) return;
      const clock = make('output', String(left));
      panel.querySelector('p')?.after(clock);
      ticking = window.setInterval(() => {
        clock.textContent = String(--left);
        if (left <= 0) close(-1);
      }, 1000);
    });
  },

  showEnd(text, button) {
    const { cover } = show({ title: '', text, buttons: [button] }, () => location.reload());
    cover.classList.add('end');
    return () => cover.remove();
  },

  reload: () => location.reload(),

  // Pages on plain http have no storage manager.
  keepStorage: () => void navigator.storage?.persist?.().catch(() => false),
};
