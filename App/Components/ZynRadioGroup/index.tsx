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
  /** The options, usually `ZynCard`s. An empty one keeps its place in `values`. */
  children: ReactNode[];
  /** One of `values`, or an option's position. */
  selected?: Value | null;
  onChangeSelected?: (value: Value) => void;
  /** Without them the options stand for their positions. */
  values?: readonly Value[];
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** One choice among cards. The screen keeps it. */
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
