import type { DrawingName } from './drawings';

/** The drawing of each named image. The drawings contain no words, so the Italian and German names share them. */
export const Images = {
  onboarding_01_it: 'savings',
  onboarding_02_it: 'card',
  onboarding_03_it: 'token',
  onboarding_01_de: 'savings',
  onboarding_02_de: 'card',
  onboarding_03_de: 'token',
  DrawLineSlider: 'slider',
  DocSigning: 'signature',
  zynerProductLiro: 'card',
  zynerProductLiroTed: 'card',
  carta: 'card',
  faceid: 'face',
  touchid: 'fingerprint',
  codicecliente: 'customerCode',
} as const satisfies Record<string, DrawingName>;
