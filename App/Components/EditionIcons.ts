import { isZyneraApp } from '../Utils/settings';
import type { IconName } from './ZynIcon';

const zynera = {
  iconStateSuccessSimple: 'icon-state-success-simple',
  iconHide: 'icon-hide',
  iconShow: 'icon-show',
  arrowGo: 'icon-arrow-go',
  iconStateSuccesFilled: 'icon-state-success-filled',
  iconAdd: 'icon-add',
  codiceCliente: 'icon-codice-cliente',
  attivitaInCorso: 'icon-zyner-attivitaincorso-green',
  cookies: 'cookies',
  token: 'icon-zyner-token-small',
  logout: 'icon-logout',
  iconStar: 'icon-star-green',
  phone: 'icon-zyner-phone',
  settings: 'icon-zyner-settings',
  bollettino: 'icon-zyner-bollettino',
  regolamento: 'icon-zyner-regolamento',
  touchId: 'icon-touch-id',
  faceId: 'icon-face-id',
} satisfies Record<string, IconName>;

const trivex: Record<keyof typeof zynera, IconName> = {
  iconStateSuccessSimple: 'icon-state-success-simple-trivex',
  iconHide: 'icon-hide-trivex',
  iconShow: 'icon-show-trivex',
  arrowGo: 'go_to_not_selected_trivex',
  iconStateSuccesFilled: 'icon-state-success-filled-trivex',
  iconAdd: 'icon-add-trivex',
  codiceCliente: 'icon-codice-cliente-trivex',
  attivitaInCorso: 'icon-zyner-attivitaincorso-green-trivex',
  cookies: 'cookies-trivex',
  token: 'icon-zyner-token-small-trivex',
  logout: 'icon-logout-trivex',
  iconStar: 'icon-star-green-trivex',
  phone: 'icon-zyner-phone-black',
  settings: 'icon-zyner-settings-trivex',
  bollettino: 'icon-zyner-bollettino-trivex',
  regolamento: 'icon-zyner-regolamento-trivex',
  touchId: 'icon-touch-id-trivex',
  faceId: 'icon-face-id-trivex',
};

export const EditionIcons: Record<keyof typeof zynera, IconName> = isZyneraApp() ? zynera : trivex;
