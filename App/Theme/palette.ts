import { settings } from '../Utils/settings';
import { Colors } from './colors';

const text = {
  main: Colors.bluedark,
  strong: Colors.black,
  secondary: Colors.grey,
  disabled: Colors.darkGrey,
  /** The text colour on a background in the edition's main colour. */
  onColor: Colors.white,
  error: Colors.red,
};

const shared = {
  surface: {
    main: Colors.white,
    soft: Colors.greyultralight,
    disabled: Colors.greyDisabled,
  },
  line: {
    main: Colors.greyextralight,
    soft: Colors.greyultralight,
    disabled: Colors.greyDividerDisabled,
    onSelected: 'rgba(18, 113, 84, 0.1)',
  },
  /** Colours of icons, amounts and tags that show a result, such as a successful or failed payment. */
  state: {
    success: Colors.green,
    // Darker than the theme's other warning colours, which can't be read on a light background.
    warning: '#a86400',
    waiting: Colors.orangeWarning,
    error: Colors.red,
  },
  message: {
    success: '#c9e5c9',
    warning: Colors.yellowLight2,
    error: Colors.redlight,
  },
  tag: {
    ok: { backgroundColor: Colors.extraLight, color: Colors.greenMediumDark },
    ko: { backgroundColor: Colors.redlight, color: '#b11811' },
    block: { backgroundColor: Colors.greyDisabled, color: Colors.bluedark },
    rateal: { backgroundColor: '#e2ebec', color: Colors.blue },
    progress: { backgroundColor: Colors.yellowLight2, color: '#7f5511' },
    none: { backgroundColor: Colors.white, color: '#6e6d6d' },
  },
  /** Colours of pictures, the same in both editions. */
  ink: {
    white: Colors.white,
    black: Colors.black,
    dark: Colors.bluedark,
    grey: Colors.grey,
    green: Colors.green,
    blue: Colors.blue,
    lightBlue: Colors.bluelight,
    mint: Colors.colorgreenultralight,
    trivex: Colors.trivexRed,
    yellow: Colors.orangeExtraLight,
  },
  /**
   * The press effect on coloured backgrounds (`onColor`), on light ones (`main`), and on buttons that delete something
   * (`error`).
   */
  ripple: {
    onColor: 'rgba(255, 255, 255, 0.9)',
    main: 'rgba(13, 92, 99, 0.1)',
    error: 'rgba(100, 0, 0, 0.1)',
    /** The press effect of coloured panels that are one large button. */
    pressed: Colors.silver,
  },
  backdrop: 'rgba(0, 0, 0, 0.50)',
};

const greyShimmer = [Colors.greyextralight, Colors.greyultralight, Colors.greyextralight];

const zynera = {
  ...shared,
  /** Text colours. `color` is for highlighted words and for words that can be pressed. */
  text: { ...text, color: Colors.blue },
  /** Light backgrounds in the edition's colour, for chips and selected rows. */
  tint: { soft: Colors.greenultralight, selected: Colors.greenlight },
  shimmer: {
    shimmerGrey: greyShimmer,
    shimmer: [Colors.greenMedium, Colors.greenMediumLight, Colors.greenMedium],
    shimmerDark: [Colors.greenMediumDark, Colors.greenMedium, Colors.greenMediumDark],
  },
  button: {
    primary: {
      backgroundColor: Colors.blue,
      textColor: Colors.white,
      disabledBackgroundColor: Colors.greyDisabled,
    },
    secondary: { borderColor: Colors.blue, textColor: Colors.blue, iconColor: Colors.blue },
  },
  iconArrowRight: { backgroundColor: Colors.greenultralight, fill: Colors.blue },
  iconArrowDown: { color: Colors.blue },
  iconButton: { backgroundColor: Colors.greenMedium },
  header: { backgroundColor: Colors.green },
  primaryBackgroundColor: Colors.green,
  rootScreen: { backgroundColor: Colors.green },
  progressBar: { trackColor: Colors.greenDark },
  tabBar: {
    operationsIcon: {
      backgroundColor: Colors.blue,
      color: Colors.white,
      boxShadow: '0px 6px 14px rgba(15, 105, 76, 0.28)',
    },
    menuIcon: { backgroundColor: Colors.colorgreenultralight },
  },
  /** Colours of tab bars. `light` is for tab bars on a light background. */
  tabs: {
    band: Colors.transparent,
    edge: 'rgba(255, 255, 255, 0.4)',
    selected: Colors.greenDark,
    other: Colors.transparent,
    light: { band: Colors.greenlight, textColor: Colors.greenDark, lineColor: Colors.green },
  },
  advertisingButton: { backgroundColor: Colors.green },
  icon: {
    primary: Colors.blue,
    accordionIcon: { color: Colors.blue },
    calendario: { color: Colors.blue },
  },
  link: { color: Colors.blue },
  card: {
    containerSelected: {
      backgroundColor: Colors.greenlight,
      borderColor: Colors.transparent,
      borderWidth: 0,
      borderRadius: 8,
    },
    title: { color: Colors.bluedark },
    goToButtonTitle: { color: Colors.blue },
    cta: { color: Colors.blue },
    shadow: { boxShadow: '0px 6px 16px rgba(15, 105, 76, 0.16)' },
  },
  buttonPanel: { boxShadow: '0px -6px 12px rgba(26, 129, 98, 0.14)' },
  smallCard: {
    containerColor1: { backgroundColor: Colors.green },
    textColor0: { color: Colors.blue },
  },
  lightColorIcon: { backgroundColor: Colors.greenultralight, color: Colors.blue },
  inputText: { borderBottom: { color: Colors.blue }, labelFocused: { color: Colors.blue } },
  dot: { backgroundColor: Colors.blue },
  transactionHostory: { titleListContainer: { backgroundColor: Colors.green } },
  loader: {
    backgroundColor: Colors.green,
    backgroundColorTransparent: 'rgba(26, 129, 98, 0.5)',
    statusBar: Colors.green,
  },
  datePicker: {
    markedDates: { color: Colors.greenlight },
    todayText: { color: Colors.greenDark },
    selectedDay: { backgroundColor: Colors.greenlight },
  },
  dropdown: { backgroundColor: Colors.greenlight, textColor: Colors.blue },
  filterDrawer: { selectedContainer: { backgroundColor: Colors.greenlight } },
  carousel: { title: { color: Colors.bluedark }, btnText: { color: Colors.blue } },
};

const trivex: typeof zynera = {
  ...shared,
  text: { ...text, color: Colors.trivexRed },
  tint: { soft: Colors.yellowLight, selected: Colors.redlight },
  shimmer: {
    shimmerGrey: greyShimmer,
    shimmer: [Colors.trivexRedLight, Colors.trivexRedExtraLight, Colors.trivexRedLight],
    shimmerDark: [Colors.orangelight, Colors.orangeExtraLight, Colors.orangelight],
  },
  button: {
    primary: {
      backgroundColor: Colors.orangelight,
      // Black, because white text can't be read on this orange.
      textColor: Colors.black,
      disabledBackgroundColor: Colors.greyDisabled,
    },
    secondary: { borderColor: Colors.orangelight, textColor: Colors.black, iconColor: Colors.black },
  },
  iconArrowRight: { backgroundColor: Colors.trivexYellow, fill: Colors.black },
  iconArrowDown: { color: Colors.black },
  iconButton: { backgroundColor: Colors.trivexRedLight },
  header: { backgroundColor: Colors.trivexRed },
  primaryBackgroundColor: Colors.trivexRed,
  rootScreen: { backgroundColor: Colors.trivexRed },
  progressBar: { trackColor: Colors.black },
  tabBar: {
    operationsIcon: {
      backgroundColor: Colors.orangelight,
      color: Colors.black,
      boxShadow: '0px 6px 14px rgba(29, 48, 50, 0.28)',
    },
    menuIcon: { backgroundColor: Colors.yellowLight },
  },
  tabs: {
    band: Colors.colorwhitetransparent10,
    edge: Colors.transparent,
    selected: Colors.redDark,
    other: '#d53434',
    light: { band: '#d53434', textColor: Colors.white, lineColor: Colors.white },
  },
  advertisingButton: { backgroundColor: Colors.trivexRed },
  icon: {
    primary: Colors.trivexRed,
    accordionIcon: { color: Colors.black },
    calendario: { color: Colors.black },
  },
  link: { color: Colors.trivexRed },
  card: {
    containerSelected: {
      backgroundColor: Colors.white,
      borderColor: Colors.trivexRed,
      borderWidth: 3,
      borderRadius: 8,
    },
    title: { color: Colors.black },
    goToButtonTitle: { color: Colors.black },
    cta: { color: Colors.trivexRed },
    shadow: { boxShadow: '0px 6px 16px rgba(29, 48, 50, 0.16)' },
  },
  buttonPanel: { boxShadow: '0px -6px 12px rgba(29, 48, 50, 0.14)' },
  smallCard: {
    containerColor1: { backgroundColor: Colors.trivexRed },
    textColor0: { color: Colors.black },
  },
  lightColorIcon: { backgroundColor: Colors.yellowLight, color: Colors.black },
  inputText: { borderBottom: { color: Colors.grey }, labelFocused: { color: Colors.grey } },
  dot: { backgroundColor: Colors.trivexRed },
  transactionHostory: { titleListContainer: { backgroundColor: Colors.trivexRed } },
  loader: {
    backgroundColor: Colors.trivexRed,
    backgroundColorTransparent: 'rgba(203, 2, 2, 0.3)',
    statusBar: Colors.trivexRed,
  },
  datePicker: {
    markedDates: { color: Colors.redlight },
    todayText: { color: Colors.redDark },
    selectedDay: { backgroundColor: '#e58080' },
  },
  dropdown: { backgroundColor: Colors.redlight, textColor: Colors.black },
  filterDrawer: { selectedContainer: { backgroundColor: Colors.redlight } },
  carousel: { title: { color: Colors.black }, btnText: { color: Colors.trivexRed } },
};

/** The colours of the running edition, named after their use. */
export const Palette = settings.APP === 'ZYNERA' ? zynera : trivex;
