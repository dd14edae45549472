import type { Province } from '../../Utils/municipalities';
import { SelectField } from './SelectField';

interface ProvincePickerProps {
  provinces: readonly Province[];
  labels: { province: string; municipality: string };
  titles?: { province: string; municipality: string };
  /** A two-letter code, like "MI". */
  province: string | null | undefined;
  municipality: string | null | undefined;
  /** `municipality` is undefined after the customer has chosen another province. */
  onChange: (province: string, municipality: string | undefined) => void;
}

export function ProvincePicker({ provinces, labels, titles, province, municipality, onChange }: ProvincePickerProps) {
  const chosen = provinces.find(({ code }) => code === province);
  return (
    <>
      <SelectField
        label={labels.province}
        title={titles?.province}
        options={provinces.map(({ code, nome }) => ({ value: code, label: nome }))}
        value={province}
        onChange={(code) => code !== province && onChange(code, undefined)}
      />
      <SelectField
        label={labels.municipality}
        title={titles?.municipality}
        options={Array.from(new Set(chosen?.comuni), (name) => ({ value: name, label: name }))}
        value={municipality}
        shown={municipality ?? undefined}
        disabled={!chosen}
        onChange={(name) => onChange(province ?? '', name)}
      />
    </>
  );
}
