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
  android: { package: trivex ? 'it.zynera.trivex' : 'it.zynera.mobile' },
  ios: { bundleIdentifier: trivex ? 'it.zynera.trivex' : 'it.zynera.mobile' },
  web: { bundler: 'metro', output: 'single' },
};

export default config;
