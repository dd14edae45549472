import IconAdjustmentsHorizontal from '@tabler/icons-react-native/IconAdjustmentsHorizontal';
import IconAlertCircle from '@tabler/icons-react-native/IconAlertCircle';
import IconAlertCircleFilled from '@tabler/icons-react-native/IconAlertCircleFilled';
import IconAlertTriangle from '@tabler/icons-react-native/IconAlertTriangle';
import IconAlertTriangleFilled from '@tabler/icons-react-native/IconAlertTriangleFilled';
import IconArrowBarToUp from '@tabler/icons-react-native/IconArrowBarToUp';
import IconArrowDownLeft from '@tabler/icons-react-native/IconArrowDownLeft';
import IconArrowLeft from '@tabler/icons-react-native/IconArrowLeft';
import IconArrowRight from '@tabler/icons-react-native/IconArrowRight';
import IconArrowUpRight from '@tabler/icons-react-native/IconArrowUpRight';
import IconArrowsExchange from '@tabler/icons-react-native/IconArrowsExchange';
import IconArrowsJoin2 from '@tabler/icons-react-native/IconArrowsJoin2';
import IconArrowsTransferUpDown from '@tabler/icons-react-native/IconArrowsTransferUpDown';
import IconBan from '@tabler/icons-react-native/IconBan';
import IconBandage from '@tabler/icons-react-native/IconBandage';
import IconBarcode from '@tabler/icons-react-native/IconBarcode';
import IconBasket from '@tabler/icons-react-native/IconBasket';
import IconBell from '@tabler/icons-react-native/IconBell';
import IconBrandApple from '@tabler/icons-react-native/IconBrandApple';
import IconBrandAppleFilled from '@tabler/icons-react-native/IconBrandAppleFilled';
import IconBrandGoogleFilled from '@tabler/icons-react-native/IconBrandGoogleFilled';
import IconBrandMastercard from '@tabler/icons-react-native/IconBrandMastercard';
import IconBrandSamsungpass from '@tabler/icons-react-native/IconBrandSamsungpass';
import IconBrandVisa from '@tabler/icons-react-native/IconBrandVisa';
import IconBriefcase from '@tabler/icons-react-native/IconBriefcase';
import IconBriefcaseOff from '@tabler/icons-react-native/IconBriefcaseOff';
import IconBuildingBank from '@tabler/icons-react-native/IconBuildingBank';
import IconBuildingCottage from '@tabler/icons-react-native/IconBuildingCottage';
import IconBuildingSkyscraper from '@tabler/icons-react-native/IconBuildingSkyscraper';
import IconBuildingStore from '@tabler/icons-react-native/IconBuildingStore';
import IconBulb from '@tabler/icons-react-native/IconBulb';
import IconBus from '@tabler/icons-react-native/IconBus';
import IconCalendar from '@tabler/icons-react-native/IconCalendar';
import IconCalendarEvent from '@tabler/icons-react-native/IconCalendarEvent';
import IconCalendarMonth from '@tabler/icons-react-native/IconCalendarMonth';
import IconCalendarMonthFilled from '@tabler/icons-react-native/IconCalendarMonthFilled';
import IconCalendarRepeat from '@tabler/icons-react-native/IconCalendarRepeat';
import IconCalendarStats from '@tabler/icons-react-native/IconCalendarStats';
import IconCamera from '@tabler/icons-react-native/IconCamera';
import IconCamper from '@tabler/icons-react-native/IconCamper';
import IconCandle from '@tabler/icons-react-native/IconCandle';
import IconCar from '@tabler/icons-react-native/IconCar';
import IconCash from '@tabler/icons-react-native/IconCash';
import IconCashBanknote from '@tabler/icons-react-native/IconCashBanknote';
import IconCategory from '@tabler/icons-react-native/IconCategory';
import IconCategoryFilled from '@tabler/icons-react-native/IconCategoryFilled';
import IconChartBar from '@tabler/icons-react-native/IconChartBar';
import IconCheck from '@tabler/icons-react-native/IconCheck';
import IconChevronDown from '@tabler/icons-react-native/IconChevronDown';
import IconChevronUp from '@tabler/icons-react-native/IconChevronUp';
import IconCircleCheck from '@tabler/icons-react-native/IconCircleCheck';
import IconCircleCheckFilled from '@tabler/icons-react-native/IconCircleCheckFilled';
import IconCircleDotFilled from '@tabler/icons-react-native/IconCircleDotFilled';
import IconCircleMinus from '@tabler/icons-react-native/IconCircleMinus';
import IconCircleXFilled from '@tabler/icons-react-native/IconCircleXFilled';
import IconClockExclamation from '@tabler/icons-react-native/IconClockExclamation';
import IconClockHour4 from '@tabler/icons-react-native/IconClockHour4';
import IconCoinEuro from '@tabler/icons-react-native/IconCoinEuro';
import IconCoinEuroFilled from '@tabler/icons-react-native/IconCoinEuroFilled';
import IconCoins from '@tabler/icons-react-native/IconCoins';
import IconCookie from '@tabler/icons-react-native/IconCookie';
import IconCopy from '@tabler/icons-react-native/IconCopy';
import IconCreditCard from '@tabler/icons-react-native/IconCreditCard';
import IconCreditCardFilled from '@tabler/icons-react-native/IconCreditCardFilled';
import IconCreditCardRefund from '@tabler/icons-react-native/IconCreditCardRefund';
import IconCurrencyEuro from '@tabler/icons-react-native/IconCurrencyEuro';
import IconDeviceMobile from '@tabler/icons-react-native/IconDeviceMobile';
import IconDeviceMobileCode from '@tabler/icons-react-native/IconDeviceMobileCode';
import IconDevices from '@tabler/icons-react-native/IconDevices';
import IconDiamond from '@tabler/icons-react-native/IconDiamond';
import IconDiscount from '@tabler/icons-react-native/IconDiscount';
import IconDots from '@tabler/icons-react-native/IconDots';
import IconDotsCircleHorizontal from '@tabler/icons-react-native/IconDotsCircleHorizontal';
import IconDownload from '@tabler/icons-react-native/IconDownload';
import IconEdit from '@tabler/icons-react-native/IconEdit';
import IconEye from '@tabler/icons-react-native/IconEye';
import IconEyeOff from '@tabler/icons-react-native/IconEyeOff';
import IconFaceId from '@tabler/icons-react-native/IconFaceId';
import IconFileCertificate from '@tabler/icons-react-native/IconFileCertificate';
import IconFileInvoice from '@tabler/icons-react-native/IconFileInvoice';
import IconFileText from '@tabler/icons-react-native/IconFileText';
import IconFileUpload from '@tabler/icons-react-native/IconFileUpload';
import IconFilter from '@tabler/icons-react-native/IconFilter';
import IconFingerprint from '@tabler/icons-react-native/IconFingerprint';
import IconFirstAidKit from '@tabler/icons-react-native/IconFirstAidKit';
import IconFlag from '@tabler/icons-react-native/IconFlag';
import IconFootsteps from '@tabler/icons-react-native/IconFootsteps';
import IconGauge from '@tabler/icons-react-native/IconGauge';
import IconGift from '@tabler/icons-react-native/IconGift';
import IconHammer from '@tabler/icons-react-native/IconHammer';
import IconHeartHandshake from '@tabler/icons-react-native/IconHeartHandshake';
import IconHelpCircle from '@tabler/icons-react-native/IconHelpCircle';
import IconHistory from '@tabler/icons-react-native/IconHistory';
import IconHome from '@tabler/icons-react-native/IconHome';
import IconHomeFilled from '@tabler/icons-react-native/IconHomeFilled';
import IconHomeShield from '@tabler/icons-react-native/IconHomeShield';
import IconHourglass from '@tabler/icons-react-native/IconHourglass';
import IconId from '@tabler/icons-react-native/IconId';
import IconInfoCircle from '@tabler/icons-react-native/IconInfoCircle';
import IconLeaf from '@tabler/icons-react-native/IconLeaf';
import IconListCheck from '@tabler/icons-react-native/IconListCheck';
import IconLock from '@tabler/icons-react-native/IconLock';
import IconLockFilled from '@tabler/icons-react-native/IconLockFilled';
import IconLogout from '@tabler/icons-react-native/IconLogout';
import IconMail from '@tabler/icons-react-native/IconMail';
import IconMapPin from '@tabler/icons-react-native/IconMapPin';
import IconMasksTheater from '@tabler/icons-react-native/IconMasksTheater';
import IconMedicalCross from '@tabler/icons-react-native/IconMedicalCross';
import IconMessage from '@tabler/icons-react-native/IconMessage';
import IconMoneybag from '@tabler/icons-react-native/IconMoneybag';
import IconMotorbike from '@tabler/icons-react-native/IconMotorbike';
import IconPassword from '@tabler/icons-react-native/IconPassword';
import IconPencil from '@tabler/icons-react-native/IconPencil';
import IconPhone from '@tabler/icons-react-native/IconPhone';
import IconPigMoney from '@tabler/icons-react-native/IconPigMoney';
import IconPigOff from '@tabler/icons-react-native/IconPigOff';
import IconPin from '@tabler/icons-react-native/IconPin';
import IconPlayerPauseFilled from '@tabler/icons-react-native/IconPlayerPauseFilled';
import IconPlugConnected from '@tabler/icons-react-native/IconPlugConnected';
import IconPlus from '@tabler/icons-react-native/IconPlus';
import IconPower from '@tabler/icons-react-native/IconPower';
import IconPrinter from '@tabler/icons-react-native/IconPrinter';
import IconPuzzle from '@tabler/icons-react-native/IconPuzzle';
import IconQrcode from '@tabler/icons-react-native/IconQrcode';
import IconReceipt from '@tabler/icons-react-native/IconReceipt';
import IconReplace from '@tabler/icons-react-native/IconReplace';
import IconRosetteDiscount from '@tabler/icons-react-native/IconRosetteDiscount';
import IconRosetteDiscountCheckFilled from '@tabler/icons-react-native/IconRosetteDiscountCheckFilled';
import IconRosetteDiscountFilled from '@tabler/icons-react-native/IconRosetteDiscountFilled';
import IconSearch from '@tabler/icons-react-native/IconSearch';
import IconSeedling from '@tabler/icons-react-native/IconSeedling';
import IconSend from '@tabler/icons-react-native/IconSend';
import IconSettings from '@tabler/icons-react-native/IconSettings';
import IconShare from '@tabler/icons-react-native/IconShare';
import IconShield from '@tabler/icons-react-native/IconShield';
import IconShieldCheck from '@tabler/icons-react-native/IconShieldCheck';
import IconShoppingBag from '@tabler/icons-react-native/IconShoppingBag';
import IconSignature from '@tabler/icons-react-native/IconSignature';
import IconSofa from '@tabler/icons-react-native/IconSofa';
import IconSpeakerphone from '@tabler/icons-react-native/IconSpeakerphone';
import IconSquare from '@tabler/icons-react-native/IconSquare';
import IconSquareCheckFilled from '@tabler/icons-react-native/IconSquareCheckFilled';
import IconSquareRounded from '@tabler/icons-react-native/IconSquareRounded';
import IconStairsDown from '@tabler/icons-react-native/IconStairsDown';
import IconStar from '@tabler/icons-react-native/IconStar';
import IconSteeringWheel from '@tabler/icons-react-native/IconSteeringWheel';
import IconStethoscope from '@tabler/icons-react-native/IconStethoscope';
import IconTag from '@tabler/icons-react-native/IconTag';
import IconToggleLeftFilled from '@tabler/icons-react-native/IconToggleLeftFilled';
import IconToggleRightFilled from '@tabler/icons-react-native/IconToggleRightFilled';
import IconTransfer from '@tabler/icons-react-native/IconTransfer';
import IconTransferIn from '@tabler/icons-react-native/IconTransferIn';
import IconTransferOut from '@tabler/icons-react-native/IconTransferOut';
import IconTrash from '@tabler/icons-react-native/IconTrash';
import IconUmbrella from '@tabler/icons-react-native/IconUmbrella';
import IconUpload from '@tabler/icons-react-native/IconUpload';
import IconUser from '@tabler/icons-react-native/IconUser';
import IconUserX from '@tabler/icons-react-native/IconUserX';
import IconUsers from '@tabler/icons-react-native/IconUsers';
import IconUsersGroup from '@tabler/icons-react-native/IconUsersGroup';
import IconWallet from '@tabler/icons-react-native/IconWallet';
import IconWheelchair from '@tabler/icons-react-native/IconWheelchair';
import IconWorld from '@tabler/icons-react-native/IconWorld';
import IconWriting from '@tabler/icons-react-native/IconWriting';
import IconX from '@tabler/icons-react-native/IconX';
import type { IconName } from './names';
import {
  CardShieldPicture,
  CoinPicture,
  DocumentsPicture,
  DotPicture,
  FifthPicture,
  GoBackPicture,
  GoPicture,
  HourglassPicture,
  RingPicture,
  SliderCursorPicture,
} from './ownPictures';
import type { Picture } from './ownPictures';

/** The drawing of every icon. A colour in an icon's name doesn't change the drawing: `ZynIcon` applies the colour. */
export const pictures: Record<IconName, Picture> = {
  'icon-base-icon': IconSquareRounded,
  'icon-base-icon-large': IconSquareRounded,
  'icon-service-status-active': IconCircleDotFilled,
  'icon-service-status-inscadenza': IconClockExclamation,
  'icon-contodeposito-assente': IconPigOff,
  'icon-state-success-filled': IconCircleCheckFilled,
  'icon-state-success-main': IconRosetteDiscountCheckFilled,
  'icon-state-success-simple': IconCheck,
  'icon-state-error-big': IconCircleXFilled,
  'icon-state-error-simple': IconAlertCircle,
  'icon-state-rejected': IconBan,
  'icon-state-warning-filled': IconAlertTriangleFilled,
  'icon-warning': IconAlertTriangle,
  'icon-info': IconInfoCircle,
  'icon-star': IconStar,
  'icon-star-green': IconStar,

  'icon-arrow-go': GoPicture,
  'icon-arrow-go-16-px': GoBackPicture,
  'icon-arrow-down': IconChevronDown,
  'icon-arrow-up': IconChevronUp,
  'icon-arrow-down-bluedark': IconChevronDown,
  'icon-arrow-up-bluedark': IconChevronUp,
  'icon-form-toggle-on': IconToggleRightFilled,
  'icon-form-toggle-off': IconToggleLeftFilled,
  'icon-close': IconX,
  'icon-show': IconEye,
  'icon-hide': IconEyeOff,
  'icon-add': IconPlus,
  'icon-delete': IconTrash,
  'icon-delete-white': IconTrash,
  'icon-pin': IconPin,
  'icon-upload': IconUpload,
  'icon-upload-blue': IconUpload,
  'icon-photo': IconCamera,
  'icon-photo-green': IconCamera,
  'icon-download-outline': IconDownload,
  'icon-download-white': IconDownload,
  'icon-carousel': RingPicture,
  'icon-carousel-active': DotPicture,
  'icon-zyner-slider-cursor': SliderCursorPicture,
  'icon-zyner-slider-cursor-grey': SliderCursorPicture,
  'icona-in': IconArrowDownLeft,
  'icona-out': IconArrowUpRight,
  'icon-euro': IconCurrencyEuro,
  'icon-cronologia': IconHistory,
  'icon-operations': IconArrowsExchange,
  'icon-logout': IconLogout,
  'icon-logout-white': IconLogout,

  'icon-call': IconPhone,
  'icon-call-white': IconPhone,
  'icon-positionpin': IconMapPin,
  'icon-positionpin-white': IconMapPin,
  'icon-sms': IconMessage,
  'icon-sms-white': IconMessage,
  'icon-zyner-phone': IconDeviceMobile,
  'icon-zyner-phone-blue-light': IconDeviceMobile,
  'icon-zyner-phone-black': IconDeviceMobile,
  'icon-zyner-messages': IconMail,
  'icon-zyner-messages-green': IconMail,
  'icon-zyner-comunicazioni': IconSpeakerphone,
  'icon-zyner-comunicazioni-green': IconSpeakerphone,
  'icon-zyner-notification': IconBell,

  'icon-face-id': IconFaceId,
  'icon-touch-id': IconFingerprint,
  'icon-bio': IconLeaf,
  'icon-bio-light': IconLeaf,
  'icon-codice-cliente': IconId,
  'icon-zyner-token': IconDeviceMobileCode,
  'icon-zyner-token-small': IconDeviceMobileCode,
  'icon-autorizzazioneterzeparti': IconPlugConnected,
  'icon-zyner-authorisation': IconShieldCheck,
  'icon-zyner-profilo': IconUser,
  'icon-zyner-profilo-white': IconUser,
  'icon-zyner-settings': IconSettings,
  'icon-zyner-preregistrazione': IconPassword,
  'icon-zyner-delete-account': IconUserX,
  'icon-zyner-firmadigitale': IconSignature,
  'icon-zyner-regolamento': IconFileCertificate,
  cookies: IconCookie,

  'icon-documenti-white': IconFileText,
  'icon-documenti-green': IconFileText,
  'icon-zyner-documenti': DocumentsPicture,
  'icon-zyner-inviadocument-0': IconFileUpload,
  'icon-zyner-agenda': IconCalendarEvent,
  'icon-zyner-clessidra': HourglassPicture,
  'icon-zyner-clessidra-bianca': IconHourglass,
  'icon-zyner-promo': IconTag,
  'icon-zyner-altro': IconDots,

  'tab-bar-casa': IconHome,
  'tab-bar-casa-active': IconHomeFilled,
  'tab-bar-carta': IconCreditCard,
  'tab-bar-carta-active': IconCreditCardFilled,
  'tab-bar-prestiti': IconCoinEuro,
  'tab-bar-prestiti-active': IconCoinEuroFilled,
  'tab-bar-menu': IconCategory,
  'tab-bar-menu-active': IconCategoryFilled,

  'icon-products-services-mastercard': IconBrandMastercard,
  'icon-products-services-visa': IconBrandVisa,
  'icon-zyner-wallet': IconWallet,
  'icon-wallet-google-pay': IconBrandGoogleFilled,
  'icon-wallet-samsung-pay': IconBrandSamsungpass,
  'icon-wallet-apple-wallet': IconBrandApple,
  'apple-pay-logo': IconBrandAppleFilled,

  'icon-zyner-carta': IconCreditCard,
  'icon-zyner-carta-white': IconCreditCard,
  'icon-zyner-moneta': CoinPicture,
  'icon-zyner-contocorrente': IconBuildingBank,
  'icon-zyner-contocorrente-white': IconBuildingBank,
  'icon-zyner-contodeposito': IconPigMoney,
  'icon-zyner-contodeposito-white': IconPigMoney,
  'icon-contocorrente-contodeposito': IconArrowsTransferUpDown,
  'icon-zyner-prestiti': IconCoinEuro,
  'icon-zyner-prestiti-white': IconCoinEuro,
  'icon-zyner-prestitoauto': IconSteeringWheel,
  'icon-zyner-cessionedelquinto': FifthPicture,
  'icon-zyner-cessionedelquinto-white': FifthPicture,
  'icon-zyner-rataunica': IconCashBanknote,
  'icon-zyner-casa': IconBuildingCottage,
  'icon-zyner-bancapartner': IconBuildingSkyscraper,
  'icona-finanziamenti-desk': IconCoinEuro,

  'icon-zyner-anticipocontanti': IconCash,
  'icon-zyner-block': IconLock,
  'icon-zyner-riemetti-carta': IconCreditCardRefund,
  'icon-zyner-rimborsi-e-rate': IconCalendarStats,
  'icon-zyner-rimborsi-e-rate-white': IconCalendarStats,
  'icon-zyner-stampabollettino': IconPrinter,
  'icon-zyner-bollettino': IconReceipt,
  'icon-zyner-codeline': IconBarcode,
  'icon-zyner-attivitaincorso': IconListCheck,
  'icon-zyner-attivitaincorso-green': IconListCheck,
  'icon-zyner-opzioniflessibili': IconAdjustmentsHorizontal,
  'icon-zyner-estinzioneanticipata': IconFlag,
  'icon-zyner-rateale': IconCalendarMonth,
  'icon-zyner-ratealeselected': IconCalendarMonthFilled,
  'icon-zyner-ratealepromozionale': IconRosetteDiscount,
  'icon-zyner-ratealepromozionaleselected': IconRosetteDiscountFilled,
  'icon-zyner-tolvena': IconStairsDown,
  'icon-zyner-bicanto': IconCoins,
  'icon-zyner-ulvesta': IconReplace,
  'icon-zyner-importomassimo-o-darvessa': IconArrowBarToUp,
  'icon-zyner-importomassimo-o-darvessa2': IconArrowBarToUp,
  'icon-zyner-bicanto-darvessa': IconMoneybag,
  'icon-zyner-camper': IconCamper,
  'icon-zyner-sisalpay': IconBuildingStore,
  'icon-zyner-mooney': IconQrcode,
  'icon-zyner-addebitidiretti': IconFileInvoice,
  'icon-zyner-accreditostipendiopensione': IconBriefcase,
  'icon-zyner-assegno': IconWriting,
  'icon-zyner-activate-white': IconPower,
  'icon-zyner-variazioneiban': IconEdit,
  'icon-zyner-versamentoricorrente': IconCalendarRepeat,
  'icon-zyner-limit': IconGauge,
  'icon-zyner-effettuapagamento': IconSend,
  'icon-zyner-bonificiegiroconti': IconTransfer,
  'icon-zyner-bonifico-giroconto-in': IconTransferIn,
  'icon-zyner-bonifico-giroconto-out': IconTransferOut,

  'icon-zyner-assicurazioni': IconUmbrella,
  'icon-zyner-assicurazioni-white': IconUmbrella,
  'icon-zyner-assicurazioniwhite': IconUmbrella,
  'icon-zyner-assicurazioniepolizze': IconShield,
  'icon-zyner-assicurazioniepolizzewhite': IconShield,
  'icon-zyner-assicurazionecarte': CardShieldPicture,
  'icon-zyner-assicurazionecartewhite': CardShieldPicture,
  'icon-zyner-assicurazionecasa': IconHomeShield,
  'icon-zyner-assicurazionecasawhite': IconHomeShield,
  'icon-zyner-assicurazionefamiglia': IconUsersGroup,
  'icon-zyner-assicurazionefamigliawhite': IconUsersGroup,
  'icon-zyner-assicurazionemultimedia': IconDevices,
  'icon-zyner-assicurazionemultimediawhite': IconDevices,
  'icon-zyner-polizzalibera': IconPuzzle,
  'icon-zyner-sinistro': IconFirstAidKit,
  'icon-zyner-emergenzacovid': IconMedicalCross,
  'icon-zyner-emergenzacovidwhite': IconMedicalCross,
  'icon-zyner-invaliditaperm': IconWheelchair,
  'icon-zyner-invaliditatemp': IconBandage,
  'icon-zyner-decesso': IconCandle,
  'icon-zyner-perditaimpiego': IconBriefcaseOff,

  'icon-zyner-categorie-alimentari': IconBasket,
  'icon-zyner-categorie-salute': IconStethoscope,
  'icon-zyner-categorie-shopping': IconShoppingBag,
  'icon-zyner-categorie-tempo-libero': IconMasksTheater,
  'icon-zyner-categorie-trasporti': IconBus,
  'icon-zyner-categorie-casa': IconSofa,
  'icon-zyner-categorie-servizi': IconBulb,

  'icon-zyner-auto': IconCar,
  'icon-zyner-altriveicoli': IconMotorbike,
  'icon-zyner-casaprestito': IconHammer,
  'icon-zyner-consolidamento': IconArrowsJoin2,
  'icon-zyner-persona-e-famiglia': IconUsers,
  'icon-zyner-altroprestito': IconDotsCircleHorizontal,

  'icon-zyner-zynera-club': IconDiamond,
  'icon-zyner-sconti': IconDiscount,
  'icon-zyner-loyalty': IconHeartHandshake,
  'icon-zyner-premi': IconGift,
  'icon-zyner-co-2-v-1': IconFootsteps,
  'icon-doconomy': IconWorld,
  'icon-doconomy-green': IconWorld,
  'icon-zyner-sustainablelifestyle': IconSeedling,
  'icon-zyner-sustainablelifestyle2': IconSeedling,

  'icon-state-success-simple-trivex': IconCheck,
  'icon-state-success-filled-trivex': IconCircleCheckFilled,
  'icon-documenti-trivex': IconFileText,
  'tab-bar-casa-active-trivex': IconHomeFilled,
  'tab-bar-menu-active-trivex': IconCategoryFilled,
  'icon-codice-cliente-trivex': IconId,
  'icon-zyner-attivitaincorso-green-trivex': IconListCheck,
  'icon-zyner-token-small-trivex': IconDeviceMobileCode,
  go_to_not_selected_trivex: GoPicture,
  go_to_not_selected_trivex_white: GoPicture,
  'icon-star-green-trivex': IconStar,
  'icon-zyner-contocorrente-trivex': IconBuildingBank,
  'icon-zyner-carta-trivex': IconCreditCard,
  'icon-prestiti-trivex': IconCoinEuro,
  'icon-zyner-cessionedelquinto-trivex': FifthPicture,
  'icon-zyner-assicurazioni-trivex': IconUmbrella,
  'icon-zyner-contodeposito-trivex': IconPigMoney,
  'icon-arrow-go-trivex': GoPicture,
  'icon-zyner-stampabollettino-trivex': IconPrinter,
  'icon-zyner-rimborsi-e-rate-trivex': IconCalendarStats,
  'icon-zyner-regolamento-trivex': IconFileCertificate,
  'icon-zyner-notification-trivex': IconBell,
  'icon-zyner-rataunica-trivex': IconCashBanknote,
  'icon-zyner-settings-trivex': IconSettings,
  'icon-help-circle-trivex': IconHelpCircle,
  'icon-zyner-profilo-trivex': IconUser,
  'icon-hide-trivex': IconEyeOff,
  'icon-show-trivex': IconEye,
  'cookies-trivex': IconCookie,
  'icon-add-trivex': IconPlus,
  'icon-logout-trivex': IconLogout,
  'icon-zyner-bollettino-trivex': IconReceipt,
  'icon-touch-id-trivex': IconFingerprint,
  'icon-face-id-trivex': IconFaceId,

  'icon-state-error-filled': IconAlertCircleFilled,
  'icon-error': IconAlertCircle,
  'icon-state-success-outline': IconCircleCheck,
  'icon-state-wait': IconClockHour4,
  'icon-state-warning-outline': IconAlertTriangle,
  'icon-calendario': IconCalendar,
  'icon-copy': IconCopy,
  'icon-edit': IconPencil,
  'icon-share': IconShare,
  'icon-filtra': IconFilter,
  'icon-search': IconSearch,
  'icon-help-circle': IconHelpCircle,
  'icon-token': IconDeviceMobileCode,
  'icon-faceid': IconFaceId,
  'icon-touchid': IconFingerprint,
  'icon-form-checkbox-filled': IconSquareCheckFilled,
  'icon-form-checkbox-empty': IconSquare,
  'icon-carousel-inactive': RingPicture,
  'icon-arrow-left': IconArrowLeft,
  'icon-arrow-right': IconArrowRight,
  'icon-download': IconDownload,
  'icon-documenti': IconFileText,
  'icon-form-eye-show': IconEye,
  'icon-form-eye-hide': IconEyeOff,
  'icon-graph': IconChartBar,
  'icon-products-services-codicecliente': IconId,
  'icon-service-status-blocked': IconLockFilled,
  'icon-service-status-inactive': IconCircleMinus,
  'icon-service-status-suspended': IconPlayerPauseFilled,
  'icon-state-error-big-icon': IconCircleXFilled,
  'icon-state-success-main-icon': IconRosetteDiscountCheckFilled,
};
