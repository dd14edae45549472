import { ZynList } from '../../Components/ZynList';
import type { ZynListProps } from '../../Components/ZynList';
import { ZynListLoader } from '../../Components/ZynListLoader';
import { ZynPriceTag } from '../../Components/ZynPriceTag';
import { ZynStateDot } from '../../Components/ZynStateDot';
import { TagType, ZynTags } from '../../Components/ZynTags';
import { Example } from '../Example';

const date = new Date(2027, 0, 20).getTime();
const nothing = () => {};

const rows: Record<string, ZynListProps> = {
  movement: { title: 'Forno Bellavista', date, description: 'Pagamento POS', amount: -8_90, posSignedAmount: true },
  'money in': { title: 'Stipendio gennaio', date, amount: 1_850_00, posSignedAmount: true, conto: true },
  'shop, long name': {
    woosmapList: true,
    listIcon: 'icona-out',
    title: 'Società Cooperativa Agricola Mercato di Quartiere a r.l.',
    date,
    amount: -1_234_567_89,
    posSignedAmount: true,
    conto: true,
    downTag: <ZynTags type="rateal" text="Rateizzabile" />,
  },
  instalment: { title: 'Rata 3 di 12', date, amount: 104_50, amountLabel: ' / mese', rightText: 'Dettagli' },
  document: { title: 'Estratto conto gennaio 2027', date, rightIcon: true },
  'tag in the amount’s place': { title: 'Bonifico', date, upTag: <ZynTags type="progress" text="In corso" /> },
  request: {
    title: 'Duplicato carta',
    pendingRequest: {
      type: 'SAS',
      identificationKey: '4471',
      trackingEvent: [
        { customerDescr: 'Abbiamo ricevuto la richiesta', operationDate: '18/01/2027' },
        { customerDescr: 'La carta è stata spedita', operationDate: '20/01/2027' },
      ],
    },
  },
};

export const ListPage = () => (
  <>
    {Object.entries(rows).map(([title, props]) => (
      <Example key={title} title={title}>
        <ZynList {...props} onPressElement={nothing} />
      </Example>
    ))}
    <Example title="states" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {Object.values(TagType).map((type) => (
        <ZynTags key={type} type={type} text={type} />
      ))}
      <ZynTags text="none" />
    </Example>
    <Example title="states of products" style={{ gap: 8 }}>
      <ZynStateDot active />
      <ZynStateDot variant="paused" text="In pausa" />
      <ZynStateDot variant="temporary" text="Bloccata temporaneamente" />
      <ZynStateDot variant="blocked" text="Bloccata" />
    </Example>
    <Example title="amounts">
      <ZynPriceTag amount={1_234_56} firstType="max" secondType="big" />
      <ZynPriceTag amount={1_234_56} firstType="max" secondType="big" hideAmount />
      <ZynPriceTag amount={9_90} firstType="medium" secondType="small" percentuale />
    </Example>
    <Example title="loading">
      <ZynListLoader />
    </Example>
  </>
);
