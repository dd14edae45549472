import { useState } from 'react';
import { ZynInputText } from '../../Components/ZynInputText';
import type { ZynInputTextProps } from '../../Components/ZynInputText';
import { ZynInputTextDigit } from '../../Components/ZynInputTextDigit';
import { Palette } from '../../Theme';
import { Example } from '../Example';

function Typed({ value: first = '', ...props }: ZynInputTextProps) {
  const [value, setValue] = useState(first);
  return <ZynInputText {...props} value={value} onChangeText={setValue} />;
}

function Digits(props: { label: string; fields: number; digitsNumber?: number; error?: boolean; helpmsg?: string }) {
  const [value, setValue] = useState<string[]>([]);
  return <ZynInputTextDigit {...props} value={value} setValue={setValue} />;
}

const down = { icon: 'icon-arrow-down', iconColor: Palette.iconArrowDown.color } as const;

const fields: Record<string, ZynInputTextProps> = {
  empty: { label: 'Causale', helpmsg: 'Al massimo 140 caratteri' },
  filled: { label: 'Causale', value: 'Affitto di marzo' },
  'long label': {
    label: 'Cognome e nome del beneficiario, o ragione sociale se è un’azienda',
    value: 'Forno S. Giorgio',
  },
  'error, two lines of help': {
    label: 'Nome utente',
    value: 'mario rossi',
    error: true,
    longHlpmsg: true,
    helpmsg: 'Inserisci uno username senza spazi o caratteri speciali (sono ammessi solo @ . _ -)',
  },
  password: { label: 'Password', value: 'Segreta1', secure: true, passwordInput: true },
  placeholder: { label: 'Importo', hasPlaceHolder: true, placeholder: '0,00 €', number: true },
  date: { label: 'Scadenza (MM/AAAA)', date: true, icon: 'icon-calendario', iconLabel: 'Apri il calendario' },
  choice: { label: 'Nazionalità', isSelect: true, ...down },
  'choice, made': { label: 'Nazionalità', value: 'Italiana', isSelect: true, ...down },
  'read only': { label: 'IBAN', value: 'IT60 X054 2811 1010 0000 0123 456', disabled: true },
  'long text': { label: 'Note', textArea: true },
};

export const InputTextPage = () => (
  <>
    {Object.entries(fields).map(([title, props]) => (
      <Example key={title} title={title}>
        <Typed {...props} />
      </Example>
    ))}
    <Example title="one digit to a box">
      <Digits label="Codice pre registrazione" fields={8} />
    </Example>
    <Example title="groups of four, error">
      <Digits label="Numero carta" fields={4} digitsNumber={4} error helpmsg="Numero carta richiesto" />
    </Example>
  </>
);
