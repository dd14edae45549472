import type { ExpoConfig } from 'expo/config';

const trivex = process.env.EXPO_PUBLIC_APP === 'TRIVEX';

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
  version: '6.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  experiments: { reactCompiler: true },
  android: {
    package: trivex ? 'it.zynera.trivex' : 'it.zynera.mobile',
    // What the phone keeps of a customer belongs to this phone alone.
    allowBackup: false,
    permissions: ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'READ_PHONE_STATE'],
    intentFilters: isPublic
      ? [{ action: 'VIEW', autoVerify: true, data: links, category: ['BROWSABLE', 'DEFAULT'] }]
      : [],
  },
  ios: {
    bundleIdentifier: trivex ? 'it.zynera.trivex' : 'it.zynera.mobile',
    associatedDomains: isPublic ? [`applinks:${site.hostname}`] : [],
    infoPlist: { NSFaceIDUsageDescription: 'Per accedere e confermare le operazioni con il volto.' },
  },
  plugins: [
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
