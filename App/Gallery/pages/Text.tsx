import { StyleSheet } from 'react-native';
import { EmptyState } from '../../Components/EmptyState';
import { ReadState } from '../../Components/ReadState';
import { ZynText } from '../../Components/ZynText';
import { Space, TextStyles } from '../../Theme';
import { Example } from '../Example';

const names = Object.keys(TextStyles) as (keyof typeof TextStyles)[];

export const TextPage = () => (
  <Example title="by what a text is for" style={styles.list}>
    {names.map((name) => (
      <ZynText key={name} as={name}>
        {name}: 1.250,00 €
      </ZynText>
    ))}
  </Example>
);

const read = { data: undefined, isLoading: false, failure: undefined, retry: () => {} };

export const ReadPage = () => (
  <>
    <Example title="on its way">
      <ReadState read={{ ...read, isLoading: true }}>{() => null}</ReadState>
    </Example>
    <Example title="failed">
      <ReadState read={{ ...read, failure: true }}>{() => null}</ReadState>
    </Example>
    <Example title="outdated">
      <ReadState read={{ ...read, data: 'Attivo', failure: true }}>{(state) => <ZynText>{state}</ZynText>}</ReadState>
    </Example>
    <Example title="nothing there">
      <ReadState read={{ ...read, data: [] }} empty="Non ci sono messaggi da visualizzare">
        {() => null}
      </ReadState>
    </Example>
    <Example title="with a way on">
      <EmptyState drawing="savings" text="Non hai ancora un conto deposito." button="Scopri come aprirlo" />
    </Example>
  </>
);

const styles = StyleSheet.create({ list: { gap: Space.medium } });
