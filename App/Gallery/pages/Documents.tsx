/*
 * Shows drawers for uploading a document, adding a second account holder and following a request,
 * along with a contract download. One state value says which drawer is open, the buttons set it
 * and `close` clears it. Confirming the second holder just closes the drawer.
 */
import { useState } from 'react';
import { ZynButton } from '../../Components/ZynButton';
import { ZynUploadDocumentDrawer } from '../../Components/ZynUploadDocumentDrawer';
import { ZynRequestInProgressDrawer } from '../../Containers/Products/ZynRequestInProgressDrawer';
import { ZynContractDownload } from '../../Containers/ProductServices/ContractDownload';
import { ZynCointestatarioDrawer } from '../../Containers/ProductServices/SecondHolder/ZynCointestatarioDrawer';
import { Example } from '../Example';

/**
 * Being a single value and not three flags, it allows one open drawer at most; undefined means
 * none.
 */
type Opened = 'upload' | 'holder' | 'request';

export function DocumentsPage() {
  const [opened, setOpened] = useState<Opened>();
  const [sent, setSent] = useState('nothing chosen yet');
  const close = () => setOpened(undefined);
  // A plain function called while rendering, not a component. A component defined here would be a
  // new type on each render, and React would remount its button every time.
  const button = (text: string, which: Opened) => (
    <ZynButton buttonType="primary" text={text} onPress={() => setOpened(which)} />
  );
  // The drawers stay in the tree and just `visible` changes. `onFile` records the name and size,
  // for example 'a.pdf, 2048 bytes', and leaves closing to `onClose`. The last twelve characters
  // of `iban` repeat `numeroConto`, so the two should change together.
  return (
    <>
      <Example title={`a document to send: ${sent}`}>
        {button('Carica documento', 'upload')}
        <ZynUploadDocumentDrawer
          hasGenericFileButtonButton
          visible={opened === 'upload'}
          drawerTitle="Carta di identità"
          drawerText="Carica il documento in formato PDF, JPG o PNG di dimensione massima di 10MB."
          buttonGalleryText="Carica da Immagini"
          buttonGenericFileText="Carica da Documenti"
          onClose={close}
          onFile={({ name, size }) => setSent(`${name}, ${size} bytes`)}
        />
      </Example>
      <Example title="a contract to take along, here without an account behind it">
        <ZynContractDownload
          contractType="CONTO_CORRENTE"
          dossierNumber=""
          trackingPath="homebanking.homepage.carteEConti"
        />
      </Example>
      <Example title="a second holder for an account">
        {button('Aggiungi intestatario', 'holder')}
        <ZynCointestatarioDrawer
          visible={opened === 'holder'}
          intestatario="Chiara Leoni"
          iban="IT60X0542811101000000123456"
          numeroConto="000000123456"
          banca="Zynera Zuziv Spa"
          bankBranch="Sede di Milano"
          onClose={close}
          onConfirm={close}
        />
      </Example>
      <Example title="a request on its way">
        {button('Controlla la tua richiesta', 'request')}
        <ZynRequestInProgressDrawer visible={opened === 'request'} onClose={close} />
      </Example>
    </>
  );
}
