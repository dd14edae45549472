/*
 * Shows controls for choosing: radio cards, a dropdown, check boxes, switches and a share button.
 * The controls are driven from outside, so `ChoicePage` holds the values of the group, the
 * dropdown and the first switch, and `Check` holds one for each box that can be ticked.
 */
import { useState } from 'react';
import { ZynCard } from '../../Components/ZynCard';
import { ZynCheckbox } from '../../Components/ZynCheckbox';
import { ZynDropdownSelection } from '../../Components/ZynDropdownSelection';
import { ZynRadioGroup } from '../../Components/ZynRadioGroup';
import { ZynShareButton } from '../../Components/ZynShareButton';
import { ZynSwitch } from '../../Components/ZynSwitch';
import { Example } from '../Example';

const consent =
  'Acconsento al trattamento dei miei dati personali per ricevere comunicazioni commerciali sui prodotti della Banca';
const reasons = ['Affitto', 'Spese condominiali', 'Regalo'];

/**
 * Toggles by negating its own state, as `onPress` is used without an argument.
 */
function Check({ text, longText }: { text: string; longText?: boolean }) {
  const [checked, setChecked] = useState(false);
  return <ZynCheckbox checked={checked} text={text} longText={longText} onPress={() => setChecked(!checked)} />;
}

export function ChoicePage() {
  // Has to be one of the group's `values`. The cards carry no code of their own, so codes and
  // titles belong together by position: 'R' is second, like 'Rateale'.
  const [plan, setPlan] = useState('R');
  // Has to be an entry of `reasons`, which serves as both the shown list and the values, so the
  // stored value can also be the description.
  const [reason, setReason] = useState('Affitto');
  // `onToggle` passes its argument straight to the setter, so that argument must be the new state.
  const [isOn, setIsOn] = useState(true);
  return (
    <>
      <Example title="one of several">
        <ZynRadioGroup values={['P', 'R', 'D']} selected={plan} onChangeSelected={setPlan} style={{ gap: 12 }}>
          {['A saldo', 'Rateale', 'Personalizzata'].map((title) => (
            <ZynCard key={title} title={title} goToButton />
          ))}
        </ZynRadioGroup>
      </Example>
      <Example title="one of many">
        <ZynDropdownSelection
          list={reasons}
          values={reasons}
          selected={reason}
          description={reason}
          handleSelection={setReason}
        />
      </Example>
      <Example title="check boxes">
        <Check text="Salva in rubrica" />
        <Check text={consent} longText />
        <ZynCheckbox checked disabled text="Non si può cambiare" onPress={() => {}} />
      </Example>
      <Example title="switches">
        <ZynSwitch label="Notifiche" isOn={isOn} onToggle={setIsOn} />
        <ZynSwitch label="Pagamenti all’estero, disabilitato" isOn disabled onToggle={() => {}} />
      </Example>
      <Example title="share">
        <ZynShareButton text="Condividi coordinate" message="IT60 X054 2811 1010 0000 0123 456" />
      </Example>
    </>
  );
}
