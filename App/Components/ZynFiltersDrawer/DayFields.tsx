import { Palette } from '../../Theme';
import { ZynInputText } from '../ZynInputText';
import { Pair } from './Pair';
import type { useFilters } from './useFilters';

interface DayFieldsProps {
  state: ReturnType<typeof useFilters>;
  onOpenCalendar?: () => void;
}

/** Above the calendar the fields have no icon. Side by side on every phone, they leave more height for the days. */
const MIN_WIDTH_ABOVE_CALENDAR = 130;

export function DayFields({ state, onOpenCalendar }: DayFieldsProps) {
  const fields = [
    { ...state.start, label: 'Data di inizio', placeholder: 'Inizio' },
    { ...state.end, label: 'Data di fine', placeholder: 'Fine' },
  ];
  return (
    <Pair minWidth={onOpenCalendar ? undefined : MIN_WIDTH_ABOVE_CALENDAR}>
      {fields.map(({ label, placeholder, value, problem, onChangeText, onBlur }) => (
        <ZynInputText
          key={label}
          date
          dateFormat="DD/MM/YYYY"
          hasPlaceHolder
          placeholder={placeholder}
          longHlpmsg
          label={label}
          value={value}
          error={!!problem}
          helpmsg={problem}
          icon={onOpenCalendar && 'icon-calendario'}
          iconColor={Palette.icon.calendario.color}
          iconLabel={`${label}: apri il calendario`}
          onIconPress={onOpenCalendar}
          onChangeText={onChangeText}
          onBlurAction={onBlur}
        />
      ))}
    </Pair>
  );
}
