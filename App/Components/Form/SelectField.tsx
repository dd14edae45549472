import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Palette, Space } from '../../Theme';
import { ZynDrawer } from '../ZynDrawer';
import { ZynDropdownSelection } from '../ZynDropdownSelection';
import { ZynInputText } from '../ZynInputText';
import { ZynText } from '../ZynText';

export interface SelectOption<Value> {
  value: Value;
  /** The option's text, which must be unique in the list. */
  label: string;
}

interface SelectFieldProps<Value> {
  label: string;
  options: readonly SelectOption<Value>[];
  value: Value | null | undefined;
  onChange: (value: Value) => void;
  /** The text for a `value` that isn't among the options. */
  shown?: string;
  disabled?: boolean;
  problem?: string;
  title?: string;
}

export function SelectField<Value>(props: SelectFieldProps<Value>) {
  const { label, title = label, options, value, onChange, disabled, problem } = props;
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const chosen = options.find((option) => option.value === value)?.label ?? props.shown;
  return (
    <>
      <ZynInputText
        isSelect={!disabled}
        label={label}
        value={chosen}
        disabled={disabled}
        error={problem !== undefined}
        helpmsg={problem}
        longHlpmsg={problem !== undefined}
        icon={disabled ? undefined : 'icon-arrow-down'}
        iconColor={Palette.iconArrowDown.color}
        onIconPress={() => setIsOpen(true)}
      />
      <ZynDrawer visible={isOpen} multipleScreens onClose={close} childrenStyle={styles.choice}>
        <ZynText as="title">{title}</ZynText>
        <ZynDropdownSelection
          list={options.map((option) => option.label)}
          values={options.map((option) => option.value)}
          selected={value}
          description={chosen}
          handleSelection={(next) => {
            close();
            onChange(next);
          }}
        />
      </ZynDrawer>
    </>
  );
}

const styles = StyleSheet.create({ choice: { flexShrink: 1, gap: Space.large, paddingHorizontal: Space.page } });
