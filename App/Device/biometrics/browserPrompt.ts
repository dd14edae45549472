import { promptTexts } from './texts';

const STYLE = `
  .sensor { box-sizing: border-box; width: min(100%, 420px); max-width: none; margin: auto auto 0; padding: 24px; border: 0;
    border-radius: 24px 24px 0 0; font: 1rem/1.5 system-ui, sans-serif; text-align: center; color: CanvasText; background: Canvas }
  .sensor::backdrop { background: CanvasText; opacity: .5 }
  .sensor h2 { margin: 0; font-size: 1.25rem }
  .sensor svg { display: block; margin: 16px auto; width: 56px; height: 56px; fill: none; stroke: currentColor; stroke-linecap: round }
  .sensor button { display: block; width: 100%; min-height: 48px; margin-top: 8px; border: 1px solid; border-radius: 12px;
    font: inherit; color: inherit; background: none; cursor: pointer }`;

const FINGER = `<svg viewBox="0 0 24 24" stroke-width="1.5" aria-hidden="true"><path d="M5 8a8 8 0 0 1 14 0M4 14v-2a8 8 0 0 1 .3-2M20
  11v4M8 20c-.7-1.6-1-3.5-1-6v-2a5 5 0 0 1 10 0v3c0 1.5-.2 3-.5 4M12 12v3c0 2.5.4 4.5 1 6M9.5 12a2.5 2.5 0 0 1 5 0v3"/></svg>`;

/** Imitates a phone's fingerprint prompt: the developer chooses the result by button. */
export function prompt(title?: string, cancelLabel = promptTexts.cancelLabel): Promise<boolean> {
  const sheet = document.createElement('dialog');
  sheet.className = 'sensor';
  sheet.innerHTML = `<style>${STYLE}</style><form method="dialog"><h2 id="sensor-title"></h2>${FINGER}
    <div>${promptTexts.actionGuide}</div></form>`;
  sheet.setAttribute('aria-labelledby', 'sensor-title');
  sheet.querySelector('h2')?.append(title || promptTexts.title);
  for (const [value, label] of [
    ['yes', 'Impronta riconosciuta'],
    ['no', 'Impronta non riconosciuta'],
    ['cancel', cancelLabel],
  ] as const) {
    const button = document.createElement('button');
    button.value = value;
    button.textContent = label;
    sheet.querySelector('form')?.append(button);
  }
  document.body.append(sheet);
  sheet.showModal();
  return new Promise((resolve) => {
    sheet.addEventListener('close', () => {
      sheet.remove();
      resolve(sheet.returnValue === 'yes');
    });
  });
}
