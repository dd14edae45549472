// This file must end in `.tsx` like `svg.web.tsx`: the bundler would find an `svg.ts` first, even for browsers.
export { Circle, Defs, Ellipse, G, LinearGradient, Path, Path as PressablePath, Rect, Stop, Svg } from 'react-native-svg';
