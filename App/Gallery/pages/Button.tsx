import { ZynButton } from '../../Components/ZynButton';
import { ZynIconButton } from '../../Components/ZynIconButton';
import { Example } from '../Example';

export const ButtonPage = () => (
  <>
    <Example title="primary">
      <ZynButton buttonType="primary" text="Continua" />
    </Example>
    <Example title="primary, disabled">
      <ZynButton buttonType="primary" text="Continua" disabled />
    </Example>
    <Example title="primary, busy">
      <ZynButton buttonType="primary" text="Continua" isLoading />
    </Example>
    <Example title="primary, as this phone confirms">
      <ZynButton buttonType="primary" biometricsAuthentication />
    </Example>
    <Example title="primary, icon and a long text">
      <ZynButton
        buttonType="primary"
        icon="icon-download-white"
        text="Scarica la copia del contratto di finanziamento"
      />
    </Example>
    <Example title="secondary">
      <ZynButton buttonType="secondary" text="Registrati" />
    </Example>
    <Example title="secondary, icon">
      <ZynButton buttonType="secondary" icon="icon-share" text="Condividi" />
    </Example>
    <Example title="secondary, disabled">
      <ZynButton buttonType="secondary" text="Registrati" disabled />
    </Example>
    <Example title="secondary, error">
      <ZynButton buttonType="secondary" icon="icon-delete" text="Revoca il bonifico" error />
    </Example>
    <Example title="delete">
      <ZynButton buttonType="delete" icon="icon-delete" text="Elimina" />
    </Example>
    <Example title="new-delete">
      <ZynButton buttonType="new-delete" icon="icon-delete-white" text="Elimina" />
    </Example>
    <Example title="no type">
      <ZynButton text="Solo il testo" />
    </Example>
    <Example title="icon button" style={{ flexDirection: 'row', gap: 16 }}>
      <ZynIconButton name="icon-edit" label="Modifica" />
      <ZynIconButton filled name="icon-search" label="Cerca" color="white" />
    </Example>
  </>
);
