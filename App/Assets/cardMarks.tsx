import { View } from 'react-native';
import { Palette } from '../Theme';
import { Path, Rect, Svg } from './svg';

/** The colour and symbol of each card network. The bank names each network by one of these letters. */
const circuits = {
  M: { ground: Palette.ink.dark, sign: 'M21 20v-7l4 4.5l4-4.5v7' },
  V: { ground: Palette.ink.blue, sign: 'M21 13l4 7l4-7M27.5 13l1.5 0' },
  A: { ground: Palette.ink.green, sign: 'M20.5 20l4.5-7.5l4.5 7.5M23 18h4' },
  C: { ground: Palette.ink.grey, sign: 'M29 14a4.2 4.2 0 1 0 0 5' },
};

type Circuit = keyof typeof circuits;

export const isCircuit = (letter: string | undefined): letter is Circuit => !!letter && Object.hasOwn(circuits, letter);

export function CircuitMark({ circuit }: { circuit: Circuit }) {
  const { ground, sign } = circuits[circuit];
  return (
    <View aria-hidden style={{ paddingLeft: 8, paddingRight: 4 }}>
      <Svg width={36} height={26} viewBox="0 0 36 26" fill="none" strokeLinecap="round" strokeLinejoin="round">
        <Rect width={36} height={26} rx={4.5} fill={ground} />
        <Rect x={5} y={6} width={8} height={6} rx={1.5} fill={Palette.ink.yellow} />
        <Path d="M5 19.5h8" stroke={Palette.ink.white} strokeWidth={1.5} opacity={0.5} />
        <Path d={sign} stroke={Palette.ink.white} strokeWidth={2.4} />
      </Svg>
    </View>
  );
}
