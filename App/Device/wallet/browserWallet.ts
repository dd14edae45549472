import type { EncryptPass, PassSheet, PassToAdd } from './types';

type Place = 'phone' | 'watch';

const KEY = 'wallet';

/** The last four characters of each card's name, by the device that holds it. */
const kept = (): Record<Place, string[]> => ({
  phone: [],
  watch: [],
  ...JSON.parse(globalThis.localStorage?.getItem(KEY) ?? '{}'),
});

export const holds = (place: Place, tokens: string[]): boolean => kept()[place].some((token) => tokens.includes(token));

function keep(place: Place, token: string): void {
  const all = kept();
  all[place].push(token.slice(-4));
  globalThis.localStorage?.setItem(KEY, JSON.stringify(all));
}

const STYLE = `
  .wallet { box-sizing: border-box; width: min(100%, 420px); max-width: none; margin: auto auto 0; padding: 24px; border: 0;
    border-radius: 24px 24px 0 0; font: 1rem/1.5 system-ui, sans-serif; text-align: center; color: CanvasText; background: Canvas }
  .wallet::backdrop { background: CanvasText; opacity: .5 }
  .wallet h2 { margin: 0; font-size: 1.25rem }
  .wallet p { margin: 8px 0 16px }
  .wallet button { display: block; width: 100%; min-height: 48px; margin-top: 8px; border: 1px solid; border-radius: 12px;
    font: inherit; color: inherit; background: none; cursor: pointer }`;

const certificates = {
  certificateSubCA_1: 'browser',
  certificateSubCA_2: 'CA',
  certificateLeaf_1: 'browser',
  certificateLeaf_2: 'leaf',
  nonce: 'once',
  nonceSignature: 'signed',
};

/** What the phone itself would draw. */
export async function showSheet(pass: PassToAdd, encipher: EncryptPass): Promise<PassSheet> {
  const sheet = document.createElement('dialog');
  sheet.className = 'wallet';
  sheet.innerHTML = `<style>${STYLE}</style><form method="dialog"><h2 id="wallet-title">Aggiungi la carta ad Apple Wallet</h2><p></p></form>`;
  sheet.setAttribute('aria-labelledby', 'wallet-title');
  const details = Object.entries(pass.details ?? {}).map(([name, value]) => `${name}: ${value}`);
  sheet.querySelector('p')?.append([pass.name, `•••• ${pass.ending}`, pass.holder, ...details].join(' · '));
  for (const [value, label] of [
    ['phone', 'Aggiungi su iPhone'],
    ...(pass.hasWatch ? [['watch', 'Aggiungi su Apple Watch']] : []),
    ['refused', 'La carta non viene accettata'],
    ['', 'Annulla'],
  ] as const) {
    const button = document.createElement('button');
    button.value = value ?? '';
    button.textContent = label ?? '';
    sheet.querySelector('form')?.append(button);
  }
  document.body.append(sheet);
  sheet.showModal();
  const answered = new Promise<string>((resolve) => {
    sheet.addEventListener('close', () => {
      sheet.remove();
      resolve(sheet.returnValue);
    });
  });

  async function conclude(): Promise<string> {
    const answer = await answered;
    if (answer !== 'phone' && answer !== 'watch') return answer ? 'Error' : 'Cancel';
    try {
      keep(answer, (await encipher(certificates)).encryptedData);
      return 'Success';
    } catch {
      return 'Error';
    }
  }
  return { closed: conclude() };
}
