import { CopyButton } from '../../../Components/CopyButton';
import { ZynShareButton } from '../../../Components/ZynShareButton';
import { ProductDetail } from '../../ProductServices/ProductDetail';
import type { DetailPage } from '../../ProductServices/ProductDetail/detailPages';
import { texts as allTexts } from '../../ProductServices/ProductDetail/texts';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { JoinAccount } from '../../ProductServices/SecondHolder';
import { ServiceEntries } from '../../ProductServices/ServiceEntries';
import { useBankAccountDetailScreen } from './useBankAccountDetailScreen';

const texts = allTexts.C_COR;

export function BankAccountDetailScreen({ row, dossierNumber }: ProductPageProps<DetailPage>) {
  const { account, coordinates, bic, isBicLoading, holders, bank, branch, message, offers } =
    useBankAccountDetailScreen(dossierNumber);
  const { iban, abiCode, cabCode } = coordinates;
  return (
    <ProductDetail
      row={row}
      dossierNumber={dossierNumber}
      notice={account && <JoinAccount account={account} />}
      rows={[
        { label: texts.iban, value: iban, action: <CopyButton label="Copia l'IBAN" text={iban} /> },
        [
          { label: texts.abi, value: abiCode },
          { label: texts.cab, value: cabCode },
          { label: texts.bic, value: bic, isLoading: isBicLoading },
        ],
        { label: texts.holder, value: holders },
        { label: texts.number, value: dossierNumber },
        { label: texts.branch, value: `${bank}\n${branch}` },
      ]}
    >
      <ZynShareButton text={texts.share} message={message} />
      <ServiceEntries title={texts.offers} entries={offers} />
    </ProductDetail>
  );
}
