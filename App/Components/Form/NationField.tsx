import { useNations } from '../../Services/nations';
import { nationName } from '../../Utils/nations';
import type { Nation } from '../../Utils/nations';
import { TextLink } from '../TextLink';
import { SelectField } from './SelectField';

interface NationFieldProps {
  label: string;
  title?: string;
  /** A three-letter code, like "ITA". */
  value: string | null | undefined;
  onChange: (nation: Nation) => void;
  /** Whether the customer can choose this nation. Default: all nations. */
  offers?: (nation: Nation) => boolean;
  disabled?: boolean;
}

export function NationField({ label, title, value, onChange, offers = () => true, disabled }: NationFieldProps) {
  const { data: nations, failure, retry } = useNations();
  if (!nations && !!failure) return <TextLink text={`${label}: carica di nuovo l'elenco`} onPress={retry} />;
  return (
    <SelectField
      label={label}
      title={title}
      options={(nations ?? []).filter(offers).map((nation) => ({ value: nation.acronym, label: nation.description }))}
      value={value}
      shown={nationName(nations, value)}
      disabled={disabled}
      onChange={(acronym) => {
        const chosen = nations?.find((nation) => nation.acronym === acronym);
        if (chosen) onChange(chosen);
      }}
    />
  );
}
