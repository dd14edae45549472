/*
 * Serves a small site under /prova whose pages each trigger one behaviour in a web view: showing
 * received data, posting a form, opening a blob, sending a header from a script or leaving for
 * another site. The table of pages becomes one GET handler per entry, and the index at /prova
 * links to the same entries, so a new entry appears in both places. Handlers written out by hand
 * supply what the pages ask for, such as the PDF and the answers to the posted forms.
 */
import { html } from '../answers';
import type { BankAnswer, Call, Module } from '../bank';
import { makePdf } from '../pdf';

/** Web pages to try the app's web view with. Each page does one thing that the app must handle, such as a download. */

const pdf = (text: string): BankAnswer => ({
  status: 200,
  headers: { 'content-type': 'application/pdf' },
  body: makePdf(text),
});

/**
 * Turns the four signs into numeric entities, so that received text can't break the markup: "<"
 * becomes "&#60;".
 */
const escaped = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * Names and values are both escaped here, so callers pass raw text. A missing value shows as an
 * empty entry.
 */
const list = (entries: [string, string | undefined][]) =>
  `<dl style="overflow-wrap:anywhere">${entries.map(([name, value = '']) => `<dt><b>${escaped(name)}</b></dt><dd>${escaped(value)}</dd>`).join('')}</dl>`;

/**
 * Query parameters come first, then the cookies. Cookies with SESSION in their name are left out,
 * so the page doesn't display them.
 */
const receivedData = ({ query, cookies }: Call) =>
  list([...query.entries(), ...Object.entries(cookies).filter(([name]) => !name.includes('SESSION'))]);

/**
 * The form submits itself after 1.5 seconds. Its value reaches the server as "R&D 100%", and both
 * "&" and "%" have a meaning in form encoding, so a client that re-encodes the body wrongly shows
 * up in the answer.
 */
const redirectForm = (action: string) => `<p>Un momento…</p>
<form id="formForRed" method="post" action="${action}"><input type="hidden" name="pratica" value="R&amp;D 100%"></form>
<script>setTimeout(() => document.getElementById('formForRed')?.submit(), 1500)</script>`;

/**
 * The content is a function because it is built anew for each request, from that request's query
 * and cookies.
 */
const pages: [path: string, title: string, content: (call: Call) => string][] = [
  [
    '/prova/aiuto',
    'Come possiamo aiutarti?',
    (call) => `<header class="header bh-header">Intestazione del sito: nell’app non si vede</header>
<p>Questa pagina ha ricevuto:</p>${receivedData(call)}<p><a href="/prova/estratto.pdf">Scarica l’estratto</a></p>
<p><a href="https://partner.example/">Vai dal partner</a></p>`,
  ],
  ['/prova/contratto', 'Il contratto si prepara', () => redirectForm('/prova/contratto')],
  ['/prova/avanti', 'La pratica prosegue', () => redirectForm('/prova/avanti')],
  [
    '/prova/riepilogo',
    'Il tuo riepilogo',
    () => `<button onclick="show()">Apri il riepilogo</button><script>
async function show() {
  const file = await (await fetch('/prova/estratto.pdf')).blob();
  window.open(URL.createObjectURL(file), '_blank');
}</script>`,
  ],
  [
    '/prova/dispositivo',
    'Il tuo dispositivo',
    () => `<button onclick="ask()">Riconoscimi</button><p id="answer"></p><script>
function ask() {
  const call = new XMLHttpRequest();
  call.open('GET', '/prova/eco');
  call.setRequestHeader('X-Device-Identifier', 'sconosciuto');
  call.onload = () => (document.getElementById('answer').textContent = call.responseText);
  call.send();
}</script>`,
  ],
  [
    '/prova/altrove',
    'Ti portiamo dal partner',
    () => `<script>setTimeout(() => (location.href = 'https://partner.example/offerta'), 500)</script>`,
  ],
  ['/prova/fine', 'Hai firmato', () => '<p>Puoi tornare all’app.</p>'],
];

const links = [
  ['/CreditCardTransactionHistory', 'I movimenti della carta'],
  ['/Home?tab=contiCards&section=cards', 'Le carte'],
  ['/Home?tab=options', 'Le operazioni'],
  ['/Home?drawer=CA_PAUSE_RESUME', 'Metti in pausa la carta'],
  ['/?link=area-clienti/conti/movimenti', 'Una pagina del sito che l’app sa mostrare'],
  ['/WebView?url=/prova/aiuto', 'Una pagina del sito dentro l’app'],
  ['/WebView?url=https://partner.example/', 'Una pagina di altri: si apre nel browser'],
  ['/Inesistente', 'Un collegamento che non porta da nessuna parte'],
] as const;

const linkList = (origin: string) =>
  links
    .map(([address, text]) => `<li><a href="${address.replace('url=/', `url=${origin}/`)}">${text}</a></li>`)
    .join('');

/**
 * Two paths have both a GET page and a POST handler: the page posts its form to its own address,
 * and gets back a PDF from /prova/contratto but a web page from /prova/avanti.
 */
export const testPages: Module = {
  open: {
    ...Object.fromEntries(
      pages.map(([path, title, content]) => [`GET ${path}`, (call: Call) => html(200, title, content(call))]),
    ),
    'GET /prova': ({ headers }) => {
      // Taken from the request, so the links work under whatever host name the phone used to get
      // here.
      const origin = `http://${headers.host}`;
      // The signature has no entry in the table because it answers with a redirect instead of a
      // page, so it is added to the index by hand.
      const all = [...pages, ['/prova/firma', 'Una firma che finisce bene'] as const];
      const inside = all.map(([path, title]) => `<li><a href="/WebView?url=${origin}${path}">${title}</a></li>`);
      return html(
        200,
        'Da fuori dentro l’app',
        `<h2>Collegamenti</h2><ul>${linkList(origin)}</ul><h2>Pagine web nell’app</h2><ul>${inside.join('')}</ul>`,
      );
    },
    'GET /prova/eco': ({ headers }) => html(200, headers['x-device-identifier'] ?? ''),
    'GET /prova/estratto.pdf': () => pdf('Estratto conto di prova'),
    'POST /prova/contratto': ({ form }) => pdf(`Contratto di prova ${form.get('pratica') ?? ''}`),
    'POST /prova/avanti': ({ form }) => html(200, 'La pratica è pronta', list([...form.entries()])),
    'GET /prova/firma': () => ({ status: 302, headers: { location: '/prova/fine?signatureCompleted=OK' }, body: '' }),
  },
};
