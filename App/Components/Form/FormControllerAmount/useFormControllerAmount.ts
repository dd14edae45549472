import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { amountProblem, centsToValue, formatValue, presetValue, valueToNumberCents } from '../../../Utils/amountInput';
import type { AmountLimits } from '../../../Utils/amountInput';
import { formatAmount } from '../../../Utils/amounts';

/** Told the cents, null while there is no text, and whether they keep to the limits. */
type Report = (cents: number | null, valid: boolean) => void;

interface AmountHandle {
  /** Ends the typing and tells what is there. */
  submit(report: Report): void;
}

export interface AmountOptions extends AmountLimits {
  /** An Italian amount text: "1.234,56". A "." is never a decimal point here. */
  defaultValue?: string;
  /** Whole euros: the decimals are dropped and shown as ",00". */
  roundDecimal?: boolean;
  /** Whole euros, shown as "1.234 €". */
  showCurrency?: boolean;
  hasEuroSymbol?: boolean;
  /** Puts the default value back while it is set. */
  resetDefault?: boolean;
  onResetDefault?: () => void;
  /** The amount comes from a repeated movement: what is wrong with it shows at once. */
  isValueFromRepeatMov?: boolean;
  shouldValidateOnFirstRender?: boolean;
  onChangeValue?: Report;
  onBlur?: Report;
  onFocus?: Report;
  onSubmit?: Report;
  ref?: Ref<AmountHandle>;
}

export function useFormControllerAmount(options: AmountOptions) {
  const { defaultValue, roundDecimal, showCurrency, hasEuroSymbol, resetDefault, onChangeValue, onBlur } = options;
  const [value, setValue] = useState(() => presetValue(defaultValue));
  const [focused, setFocused] = useState(false);
  const [checked, setChecked] = useState(!!options.shouldValidateOnFirstRender);
  /** The validity that the screen was told last. */
  const told = useRef<boolean>(undefined);
  const cents = valueToNumberCents(value, roundDecimal);
  const problem = amountProblem(value, cents, options);
  const valid = problem === undefined;

  function tell(report: Report | undefined, text: string): void {
    const current = valueToNumberCents(text, roundDecimal);
    told.current = amountProblem(text, current, options) === undefined;
    report?.(current, told.current);
  }

  /** Writes the amount out, as it stands when nobody types, and tells it. */
  function settle(report: Report | undefined): void {
    const text = cents === null ? '' : centsToValue(cents);
    setValue(text);
    setChecked(true);
    tell(report, text);
  }

  const [reset, setReset] = useState(false);
  if (reset !== !!resetDefault) {
    setReset(!!resetDefault);
    if (resetDefault) {
      setValue(presetValue(defaultValue));
      setChecked(false);
    }
  }
  const afterReset = useEffectEvent(() => {
    told.current = undefined;
    options.onResetDefault?.();
  });
  useEffect(() => {
    if (resetDefault) afterReset();
  }, [resetDefault]);

  // Another account, another balance: the screen must not go on believing what it was told of the first.
  const correct = useEffectEvent(() => {
    if (told.current !== undefined && told.current !== valid) tell(onChangeValue ?? onBlur, value);
  });
  useEffect(() => correct(), [valid]);

  const tellAtFirst = useEffectEvent(() => {
    if (options.shouldValidateOnFirstRender) tell(onBlur, value);
  });
  useEffect(() => tellAtFirst(), []);

  useImperativeHandle(options.ref, () => ({ submit: settle }));

  return {
    text: focused ? value : shown(value, cents, { showCurrency, hasEuroSymbol }),
    /** The message, once there is a reason to show it. */
    problem: !focused && (checked || options.isValueFromRepeatMov) ? problem : undefined,
    onChangeText: (typed: string) => {
      const text = formatValue(typed);
      setValue(text);
      tell(onChangeValue, text);
    },
    onFocus: () => {
      const text = showCurrency && cents !== null ? String(Math.floor(cents / 100)) : value;
      setValue(text);
      setFocused(true);
      tell(options.onFocus, text);
    },
    onBlur: () => {
      setFocused(false);
      settle(onBlur);
    },
    onSubmit: () => settle(options.onSubmit),
  };
}

function shown(value: string, cents: number | null, { showCurrency, hasEuroSymbol }: AmountOptions): string {
  if (cents === null) return value;
  if (showCurrency) return `${formatAmount(Math.floor(cents / 100) * 100).replace(',00', '')} €`;
  return formatAmount(cents) + (hasEuroSymbol ? '€' : '');
}
