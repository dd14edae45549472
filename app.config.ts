import type { ExpoConfig } from 'expo/config';

const trivex = process.env.EXPO_PUBLIC_APP === 'TRIVEX';

/** As in the app's palette: the app's own first screen takes over without a flicker. */
const color = trivex ? '#cb0202' : '#1a8162';
const pictures = trivex ? './Phones/Trivex' : './Phones/Zynera';
const mark = `${pictures}/mark.png`;

/** Links to the bank's web applications open the app. The site itself has to say that it may take them. */
const site = new URL(process.env.EXPO_PUBLIC_BASE_URL || 'http://localhost');
const isPublic = site.protocol === 'https:';
const links = ['/appBD/webapp/', '/clienti/webapp/'].map((pathPrefix) => ({
  scheme: 'https',
  host: site.hostname,
  pathPrefix,
}));

const cameraPermission = 'Per fotografare i documenti che invii e leggere i bollettini che paghi.';

const config: ExpoConfig = {
  name: trivex ? 'Trivex' : 'Zynera',
  slug: 'zynera',
  scheme: trivex ? 'trivex' : 'zynera',
  version: trivex ? '1.0.4' : '6.0.0',
  orientation: 'portrait',
  icon: `${pictures}/icon.png`,
  primaryColor: color,
  platforms: ['android', 'ios', 'web'],
  experiments: { reactCompiler: true },
  android: {
    package: trivex ? 'it.zynera.trivex' : 'it.zynera.mobile',
    // What the phone keeps of a customer belongs to this phone alone.
    allowBackup: false,
    adaptiveIcon: { foregroundImage: mark, monochromeImage: mark, backgroundColor: color },
    permissions: ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'READ_PHONE_STATE'],
    // The template and the libraries ask for them, and nothing here needs them.
    blockedPermissions: [
      'ACCESS_WIFI_STATE',
      'READ_EXTERNAL_STORAGE',
      'RECEIVE_BOOT_COMPLETED',
      'SYSTEM_ALERT_WINDOW',
      'VIBRATE',
      'WRITE_CONTACTS',
    ],
    intentFilters: isPublic
      ? [{ action: 'VIEW', autoVerify: true, data: links, category: ['BROWSABLE', 'DEFAULT'] }]
      : [],
  },
  ios: {
    userInterfaceStyle: 'light',
    bundleIdentifier: trivex ? 'it.zynera.trivex' : 'it.zynera.mobile',
    associatedDomains: isPublic ? [`applinks:${site.hostname}`] : undefined,
    infoPlist: {
      // What the phone itself draws inside the app speaks this language, too.
      CFBundleDevelopmentRegion: 'it',
      NSFaceIDUsageDescription: 'Per accedere e confermare le operazioni con il volto.',
    },
  },
  plugins: [
    './Phones/android',
    ['expo-splash-screen', { image: mark, imageWidth: 240, backgroundColor: color }],
    'expo-secure-store',
    'expo-local-authentication',
    [
      'expo-image-picker',
      {
        cameraPermission,
        photosPermission: 'Per scegliere tra le tue foto i documenti che invii.',
        microphonePermission: false,
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    ['expo-contacts', { contactsPermission: 'Per scegliere tra i tuoi contatti il numero da ricaricare.' }],
  ],
  web: { bundler: 'metro', output: 'single' },
};

export default config;
