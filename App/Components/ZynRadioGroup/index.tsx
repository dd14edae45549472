import { cloneElement, isValidElement } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

interface Option {
  selected?: boolean;
  onPress?: () => void;
  role?: 'radio';
}

interface ZynRadioGroupProps<Value> {
  /** The options, usually `ZynCard`s. Pass null for a missing option, so that the others still match `values`. */
  children: ReactNode[];
  /** The selected option: one of `values`, or the option's position if there are no `values`. */
  selected?: Value | null;
  onChangeSelected?: (value: Value) => void;
  /** The value of each option. Default: the option's position. */
  values?: readonly Value[];
  label?: string;
  style?: StyleProp<ViewStyle>;
}

export function ZynRadioGroup<Value = number>(props: ZynRadioGroupProps<Value>) {
  const { children, selected, onChangeSelected, values = children.map((_, index) => index as Value) } = props;
  const chosen = values.findIndex((value) => value === selected);
  return (
    <View role="radiogroup" aria-label={props.label} style={props.style}>
      {children.map((option, index) => {
        if (!isValidElement<Option>(option)) return <View key={index} />;
        const choose = () => onChangeSelected?.(values[index] as Value);
        return cloneElement(option, { key: index, selected: index === chosen, onPress: choose, role: 'radio' });
      })}
    </View>
  );
}
