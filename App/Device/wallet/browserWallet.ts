import type { EncryptPass, PassSheet, PassToAdd } from './types';

type WalletDevice = 'phone' | 'watch';

const KEY = 'wallet';

/** The cards in the simulated Apple Wallet of the phone and of the watch: the last four characters of each token. */
const readCards = (): Record<WalletDevice, string[]> => ({
  phone: [],
  watch: [],
  ...JSON.parse(globalThis.localStorage?.getItem(KEY) ?? '{}'),
});

export const hasCard = (device: WalletDevice, tokens: string[]): boolean =>
  readCards()[device].some((token) => tokens.includes(token));

function storeCard(device: WalletDevice, token: string): void {
  const all = readCards();
  all[device].push(token.slice(-4));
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

/** Imitates the iPhone's sheet for adding a card to Apple Wallet. The developer chooses the result by button. */
export async function showSheet(pass: PassToAdd, encryptPass: EncryptPass): Promise<PassSheet> {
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
  const chosenValue = new Promise<string>((resolve) => {
    sheet.addEventListener('close', () => {
      sheet.remove();
      resolve(sheet.returnValue);
    });
  });

  async function conclude(): Promise<string> {
    const answer = await chosenValue;
    if (answer !== 'phone' && answer !== 'watch') return answer ? 'Error' : 'Cancel';
    try {
      storeCard(answer, (await encryptPass(certificates)).encryptedData);
      return 'Success';
    } catch {
      return 'Error';
    }
  }
  return { closed: conclude() };
}
