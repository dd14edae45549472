import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import type { AxeResults } from 'axe-core';
import type { Page } from 'playwright-core';
import { missing } from '../App/Navigation/missing';
import type { Navigator } from '../App/Services/navigation';
import { visitors, waysTo } from './everyScreen';
import { journey } from './harness';
import { showScreen } from './showScreen';
import { enter } from './steps';

/** Every screen, with somebody who has something to see there, is held against the rules of WCAG 2.2 AA. */

const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');
const rules = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

/** Until nothing loads, and nothing has moved for a moment. */
const settle = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>((resolve, reject) => {
        let quiet: ReturnType<typeof setTimeout>;
        const isLoading = () =>
          [...document.querySelectorAll('[role="progressbar"]:not([aria-valuenow])')].some((one) =>
            one.checkVisibility(),
          );
        const wait = () => {
          clearTimeout(quiet);
          quiet = setTimeout(() => (isLoading() ? wait() : resolve()), 150);
        };
        new MutationObserver(wait).observe(document, { subtree: true, childList: true, attributes: true });
        setTimeout(() => reject(new Error('still loading after 10 seconds')), 10_000);
        wait();
      }),
  );

/** What is wrong with the page as it stands: the reason, and the element without its looks. */
async function findFaults(page: Page): Promise<string[]> {
  const { violations } = await page.evaluate(
    (runOnly) =>
      (globalThis as unknown as { axe: typeof import('axe-core') }).axe.run(document, {
        runOnly,
        resultTypes: ['violations'],
        preload: false,
      }),
    rules,
  );
  return (violations satisfies AxeResults['violations']).flatMap(({ id, nodes }) =>
    nodes.map(({ html, any, all, none }) => {
      const element = html.replaceAll(/ (class|style)="[^"]*"/g, '').slice(0, 200);
      return `${id}: ${[...any, ...all, ...none][0]?.message}\n      ${element}`;
    }),
  );
}

/** Shows a screen in all its ways, and gives what is wrong with each. */
async function look(page: Page, navigator: Navigator, name: string): Promise<string[]> {
  const { params, from, press, also = [] } = waysTo(new URL(page.url()).origin)[name] ?? {};
  const reports: string[] = [];
  for (const given of [params, ...also]) {
    const faults: string[] = [];
    try {
      await showScreen(page, navigator, from ?? name, given);
      await settle(page);
      const product = page.getByRole('radiogroup', { name: 'Scegli il prodotto' }).getByRole('radio').first();
      if ((await product.count()) > 0) {
        await product.click();
        await page.getByRole('button', { name: 'Avanti' }).click();
        await settle(page);
      }
      if (press) {
        await page.getByRole('button', { name: press }).last().click();
        await settle(page);
      }
      if ((await page.getByText(/^(Il servizio non è disponibile|Riprova)$/).count()) > 0) {
        faults.push('shows nothing: in Journeys/everyScreen.ts, name a customer who has something to see here');
      }
      faults.push(...(await findFaults(page)));
    } catch (error) {
      faults.push(String(error).split('\n', 1)[0] ?? '');
    }
    if (faults.length > 0) reports.push([`${name} ${given ? JSON.stringify(given) : ''}`, ...faults].join('\n    '));
  }
  return reports;
}

async function lookAtAll(page: Page, navigator: Navigator, first: string, isWanted: (name: string) => boolean) {
  const reports: string[] = [];
  for (const name of await showScreen(page, navigator, first)) {
    if (isWanted(name) && !missing[navigator].includes(name)) reports.push(...(await look(page, navigator, name)));
  }
  if (reports.length > 0) assert.fail(`\n\n${reports.join('\n\n')}\n`);
}

for (const APP of ['ZYNERA', 'TRIVEX'] as const) {
  journey(`anybody can use the screens before the login (${APP})`, { settings: { APP } }, async ({ page }) => {
    await page.getByRole('button', { name: 'Entra' }).click();
    await page.evaluate(axe);
    await lookAtAll(page, 'Login', 'Prelogin', () => true);
    await lookAtAll(page, 'Token', 'RivedoTokenIntro', () => true);
    await lookAtAll(page, 'Startup', 'ServicePage', (name) => name !== 'Loader');
  });

  for (const [customer] of visitors[APP]) {
    journey(`anybody can use the screens of ${customer} (${APP})`, { settings: { APP } }, async ({ page, bank }) => {
      Object.assign(bank.find(customer) ?? {}, { isTrusted: true });
      await enter(page, customer);
      await page.getByRole('tab', { name: 'Menu' }).waitFor();
      await page.evaluate(axe);
      const isTheirs = (name: string) => visitors[APP].find(([, screens]) => screens.test(name))?.[0] === customer;
      await lookAtAll(page, 'Auth', 'Home', isTheirs);
    });
  }
}
