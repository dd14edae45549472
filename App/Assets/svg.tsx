// Both files end alike: the bundler looks for all files of one ending first.
export { Circle, Defs, Ellipse, G, LinearGradient, Path, Path as PressablePath, Rect, Stop, Svg } from 'react-native-svg';
