import type { ExpoConfig } from 'expo/config';

const trivex = process.env.EXPO_PUBLIC_APP === 'TRIVEX';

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
  },
  ios: {
    bundleIdentifier: trivex ? 'it.zynera.trivex' : 'it.zynera.mobile',
    infoPlist: { NSFaceIDUsageDescription: 'Per accedere e confermare le operazioni con il volto.' },
  },
  plugins: [
    'expo-secure-store',
    'expo-local-authentication',
    [
      'expo-image-picker',
      {
        cameraPermission: 'Per fotografare i documenti che invii.',
        photosPermission: 'Per scegliere tra le tue foto i documenti che invii.',
        microphonePermission: false,
      },
    ],
  ],
  web: { bundler: 'metro', output: 'single' },
};

export default config;
