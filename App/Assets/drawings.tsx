import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { Palette } from '../Theme';
import { Circle, Ellipse, G, Path, Rect, Svg } from './svg';

// All illustrations share one style: white objects with a coloured outline on a light disc, and one accent colour.
const line = Palette.text.color;
const paper = Palette.surface.main;
const tint = Palette.tint.selected;
const accent = Palette.ink.yellow;

function Scene({ children }: PropsWithChildren) {
  return (
    <>
      <Circle cx={80} cy={64} r={56} fill={Palette.tint.soft} />
      <Ellipse cx={80} cy={124} rx={46} ry={3} fill={Palette.line.main} opacity={0.6} />
      <G stroke={line} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" fill={paper}>
        {children}
      </G>
    </>
  );
}

const Phone = ({ children }: PropsWithChildren) => (
  <>
    <Rect x={52} y={14} width={56} height={104} rx={10} />
    <Path d="M73 23h14" />
    {children}
  </>
);

const drawings = {
  empty: (
    <Scene>
      <Path d="M48 22h44l20 20v72a6 6 0 0 1-6 6H48a6 6 0 0 1-6-6V28a6 6 0 0 1 6-6z" />
      <Path d="M92 22v14a6 6 0 0 0 6 6h14" fill={tint} />
      <Path d="M56 56h34M56 70h22M56 84h14" />
      <Circle cx={98} cy={88} r={17} fill={tint} />
      <Path d="M110 101l14 14" strokeWidth={6} />
    </Scene>
  ),
  error: (
    <Scene>
      <Rect x={26} y={30} width={108} height={74} rx={8} />
      <Path d="M26 38a8 8 0 0 1 8-8h92a8 8 0 0 1 8 8v10H26z" fill={tint} />
      <Path d="M37 39h.1M47 39h.1M57 39h.1" strokeWidth={5} />
      <Path d="M80 56l22 38H58z" fill={accent} />
      <Path d="M80 69v11M80 87h.1" strokeWidth={4} />
    </Scene>
  ),
  success: (
    <Scene>
      <Circle cx={80} cy={66} r={38} />
      <Circle cx={80} cy={66} r={28} fill={tint} />
      <Path d="M67 67l9 9l18-19" fill="none" strokeWidth={6} />
      <Path d="M30 34l6 6M24 66h8M130 34l-6 6M136 66h-8M80 12v6" stroke={accent} strokeWidth={5} />
    </Scene>
  ),
  maintenance: (
    <Scene>
      <Path d="M71 22h18l25 86H46z" />
      <Path d="M65.5 42h29l6 20h-41zM54 80h52l5.5 20h-63z" fill={accent} />
      <Path d="M34 108h92a4 4 0 0 1 4 4v4a4 4 0 0 1-4 4H34a4 4 0 0 1-4-4v-4a4 4 0 0 1 4-4z" fill={tint} />
    </Scene>
  ),
  update: (
    <Scene>
      <Phone>
        <Circle cx={80} cy={66} r={20} fill={tint} />
        <Path d="M80 76V56M72 64l8-8l8 8" fill="none" strokeWidth={4} />
        <Path d="M70 104h20" stroke={accent} strokeWidth={5} />
      </Phone>
    </Scene>
  ),
  permissions: (
    <Scene>
      <Phone>
        <Path d="M62 40h14M62 54h22M62 68h12" />
      </Phone>
      <Path d="M104 56l24 8v18c0 16-10 25-24 31c-14-6-24-15-24-31V64z" fill={tint} />
      <Path d="M94 85l7 7l13-14" fill="none" strokeWidth={5} />
    </Scene>
  ),
  token: (
    <Scene>
      <Phone>
        <Path d="M63 50h.1M72 50h.1M88 50h.1M97 50h.1" strokeWidth={7} />
      </Phone>
      <Path d="M69 78v-7a11 11 0 0 1 22 0v7" fill="none" strokeWidth={4} />
      <Rect x={62} y={77} width={36} height={27} rx={6} fill={accent} />
      <Path d="M80 87v7" strokeWidth={4} />
    </Scene>
  ),
  fingerprint: (
    <Scene>
      <Phone />
      <G fill="none" strokeWidth={3.5}>
        <Path d="M64 74v-8a16 16 0 0 1 32 0v10M70 84c1-4 1-9 1-18a9 9 0 0 1 18 0c0 10 0 16-3 24M80 66c0 12 0 18-4 26" />
      </G>
      <Path d="M72 107h16" stroke={accent} strokeWidth={5} />
    </Scene>
  ),
  face: (
    <Scene>
      <Phone />
      <Path d="M62 56v-6a6 6 0 0 1 6-6h4M88 44h4a6 6 0 0 1 6 6v6M98 76v6a6 6 0 0 1-6 6h-4M72 88h-4a6 6 0 0 1-6-6v-6" fill="none" />
      <Path d="M73 59v4M87 59v4M72 74c5 5 11 5 16 0" fill="none" strokeWidth={4} />
      <Path d="M72 107h16" stroke={accent} strokeWidth={5} />
    </Scene>
  ),
  signature: (
    <Scene>
      <Rect x={38} y={18} width={76} height={98} rx={7} />
      <Path d="M52 36h48M52 50h48M52 64h26" />
      <Path d="M52 98c8-16 14-16 12-5s8 5 13-2s6 7 15 1" fill="none" stroke={Palette.state.success} />
      <Path d="M100 88l24-32l10 8l-24 31l-12 5z" fill={accent} />
    </Scene>
  ),
  customerCode: (
    <Scene>
      <Rect x={26} y={34} width={108} height={70} rx={9} />
      <Circle cx={52} cy={60} r={9} fill={tint} />
      <Path d="M37 88c0-9 6-14 15-14s15 5 15 14z" fill={tint} />
      <Path d="M82 54h36M82 68h24" />
      <Path d="M82 86h.1M93 86h.1M104 86h.1M115 86h.1" stroke={accent} strokeWidth={7} />
    </Scene>
  ),
  card: (
    <Scene>
      <Rect x={22} y={30} width={116} height={76} rx={10} fill={tint} />
      <Rect x={35} y={48} width={22} height={16} rx={4} fill={accent} />
      <Path d="M36 82h.1M46 82h.1M56 82h.1M70 82h.1M80 82h.1M90 82h.1" strokeWidth={5} />
      <Path d="M104 92c0-9 9-9 9 0s9 9 9 0" fill="none" strokeWidth={4} />
    </Scene>
  ),
  slider: (
    <Scene>
      <Path d="M30 66h100" stroke={tint} strokeWidth={8} />
      <Path d="M30 66h46" strokeWidth={8} />
      <Circle cx={80} cy={66} r={14} fill={accent} />
    </Scene>
  ),
  help: (
    <Scene>
      <Path d="M44 70v-6a36 36 0 0 1 72 0v6" fill="none" />
      <Rect x={36} y={66} width={18} height={28} rx={8} fill={tint} />
      <Rect x={106} y={66} width={18} height={28} rx={8} fill={tint} />
      <Path d="M115 94v4a12 12 0 0 1-12 12H90" fill="none" />
      <Circle cx={84} cy={110} r={6} fill={accent} />
    </Scene>
  ),
  nature: (
    <Scene>
      <Path d="M80 116V70" fill="none" />
      <Path d="M80 82c-4-26 12-46 42-50c4 30-14 50-42 50z" fill={tint} />
      <Path d="M80 82c12-14 20-22 30-34" fill="none" />
      <Path d="M80 100c0-18-12-30-34-32c-2 20 12 32 34 32z" />
      <Path d="M80 100c-8-8-14-13-22-20" fill="none" />
      <Circle cx={44} cy={34} r={9} fill={accent} />
    </Scene>
  ),
  club: (
    <Scene>
      <Rect x={40} y={56} width={80} height={56} rx={6} />
      <Rect x={34} y={42} width={92} height={18} rx={5} fill={tint} />
      <Path d="M80 42v70" strokeWidth={10} stroke={accent} />
      <Path d="M80 42c-8-20-30-24-32-12c-1 9 16 12 32 12zM80 42c8-20 30-24 32-12c1 9-16 12-32 12z" fill="none" />
    </Scene>
  ),
  savings: (
    <Scene>
      <Path d="M40 96h24v18H40zM68 78h24v36H68zM96 56h24v58H96z" fill={tint} />
      <Circle cx={52} cy={74} r={12} fill={accent} />
      <Circle cx={80} cy={54} r={12} fill={accent} />
      <Circle cx={108} cy={32} r={12} fill={accent} />
    </Scene>
  ),
};

export type DrawingName = keyof typeof drawings;

/** An illustration is decoration and hidden from screen readers, so the page's text must not depend on it. */
export function Drawing({ name, width = 160 }: { name: DrawingName; width?: number }) {
  return (
    <View aria-hidden style={{ width, height: width * 0.8, alignSelf: 'center' }}>
      <Svg width={width} height={width * 0.8} viewBox="0 0 160 128">
        {drawings[name]}
      </Svg>
    </View>
  );
}

export const drawingNames = Object.keys(drawings) as DrawingName[];
