import type { DrawingName } from './drawings';

/** The drawings by the names under which texts ask for them. They hold no words, so both languages share them. */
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
