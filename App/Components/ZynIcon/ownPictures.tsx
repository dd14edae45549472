import type { ComponentType, PropsWithChildren } from 'react';
import { Circle, G, Path, Rect, Svg } from '../../Assets/svg';
import { Palette } from '../../Theme';

interface PictureProps {
  color: string;
  size: number;
  strokeWidth: number;
  viewBox: string;
}

/**
 * An icon drawn with lines on a 24 × 24 grid, like the icons of the Tabler library, with a margin of 5 on every side.
 */
export type Picture = ComponentType<PictureProps>;

function Lines({ color, size, strokeWidth, viewBox, children }: PropsWithChildren<PictureProps>) {
  return (
    <Svg
      width={size}
      height={size}
      viewBox={viewBox}
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {children}
    </Svg>
  );
}

export const CoinPicture: Picture = (props) => (
  <Lines {...props}>
    <Circle cx={12} cy={12} r={9} />
    <Circle cx={12} cy={12} r={5.5} />
  </Lines>
);

/** A pie with one fifth filled: the instalment of a salary-backed loan takes at most a fifth of the salary. */
export const FifthPicture: Picture = (props) => (
  <Lines {...props}>
    <Circle cx={12} cy={12} r={9} />
    <Path d="M12 12V3a9 9 0 0 1 8.56 6.22z" fill={props.color} />
  </Lines>
);

export const CardShieldPicture: Picture = (props) => (
  <Lines {...props}>
    <Path d="M12 19H6a3 3 0 0 1-3-3V8a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v3M3 10h18M7 15h.01" />
    <Path d="M18.5 14l3.5 1.3v2.4c0 2-1.4 3.4-3.5 4.3c-2.1-.9-3.5-2.3-3.5-4.3v-2.4z" />
  </Lines>
);

export const GoPicture: Picture = (props) => {
  // The white arrow is used on coloured cards. On the other arrows' light background it would be invisible.
  const ground =
    props.color === Palette.ink.white
      ? { fill: Palette.ink.white, fillOpacity: 0.25 }
      : { fill: Palette.iconArrowRight.backgroundColor };
  return (
    <Lines {...props}>
      <Rect x={1.5} y={1.5} width={21} height={21} rx={7} {...ground} stroke="none" />
      <Path d="M10.3 8.2l3.8 3.8l-3.8 3.8" />
    </Lines>
  );
};

/** The arrow back to an earlier page. It is smaller than the other icons and has fixed colours. */
export const GoBackPicture: Picture = ({ size }) => (
  <Svg width={size} height={size} viewBox="0.5 0 40 40">
    <G transform="matrix(-1 0 0 1 40.5 0)">
      <Rect x={12} y={12} width={16} height={16} rx={5} fill={Palette.iconArrowRight.backgroundColor} />
      <Path
        d="M17.487 22.973L20.453 20L17.487 17.027L18.4 16.113L22.287 20L18.4 23.887z"
        fill={Palette.iconArrowRight.fill}
      />
    </G>
  </Svg>
);

export const DotPicture: Picture = ({ color, size }) => (
  <Svg width={size} height={size} viewBox="0 0 8 8">
    <Circle cx={4} cy={4} r={4} fill={color} />
  </Svg>
);

export const RingPicture: Picture = ({ color, size }) => (
  <Svg width={size} height={size} viewBox="0 0 8 8">
    <Circle cx={4} cy={4} r={3.4} fill="none" stroke={color} strokeWidth={1.2} />
  </Svg>
);

export const SliderCursorPicture: Picture = ({ color, ...props }) => (
  <Lines {...props} color={Palette.ink.white}>
    <Circle cx={12} cy={12} r={14} fill={color} stroke="none" />
    <Path d="M9 8l-4 4l4 4M15 8l4 4l-4 4" />
  </Lines>
);

export const DocumentsPicture: Picture = (props) => (
  <Lines {...props} color={Palette.text.color}>
    <Path d="M9 1h8l5 5v11a2 2 0 0 1-2 2H9a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2z" fill={Palette.tint.selected} />
    <Path d="M4 6h8l5 5v11a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2z" fill={Palette.surface.main} />
    <Path d="M6 14h7M6 18h7" />
  </Lines>
);

export const HourglassPicture: Picture = (props) => (
  <Lines {...props} color={Palette.text.color}>
    <Path d="M6 1h12v5c0 3-3 4.5-5 6c2 1.5 5 3 5 6v5H6v-5c0-3 3-4.5 5-6c-2-1.5-5-3-5-6z" fill={Palette.surface.main} />
    <Path
      d="M8 23c0-3 2-4.5 4-5.500c2 1 4 2.5 4 5.500zM8.5 7h7c-.8 1.5-2.300 2.5-3.5 3.400c-1.200-.9-2.700-1.900-3.5-3.400z"
      fill={Palette.tint.selected}
      stroke="none"
    />
    <Path d="M4 1h16M4 23h16" />
  </Lines>
);
