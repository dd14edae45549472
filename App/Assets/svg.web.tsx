// Browsers draw SVG elements themselves, so the first screen loads without a drawing library.
export const Circle = 'circle';
export const Defs = 'defs';
export const Ellipse = 'ellipse';
export const G = 'g';
export const LinearGradient = 'linearGradient';
export const Path = 'path';
export const Rect = 'rect';
export const Stop = 'stop';
export const Svg = 'svg';

export const PressablePath = ({ onPress, ...path }: React.SVGProps<SVGPathElement> & { onPress?: () => void }) => (
  <path {...path} onClick={onPress} cursor={onPress && 'pointer'} />
);
