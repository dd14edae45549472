/*
 * Shows formatted HTML, pie charts, a separator line and the biometric prompt. The HTML examples
 * share two strings, and both charts draw from `spending`, which is turned into chart items once
 * at load. The pages hold no state.
 */
import { HTMLBlock } from '../../Components/HTMLBlock';
import { SeparatorLine } from '../../Components/SeparatorLine';
import { ZynBiometricAsk } from '../../Components/ZynBiometricAsk';
import { ZynIcon } from '../../Components/ZynIcon';
import { ZynPieChart } from '../../Components/ZynPieChart';
import { Palette } from '../../Theme';
import { Example } from '../Example';

/**
 * Nests bold text inside a link, so the two styles have to combine.
 */
const paragraph =
  '<p>Un testo con parole in <b>grassetto</b>, in <i>corsivo</i>, <u>sottolineate</u><br>e un <a href="https://www.zynera.example">link con <b>grassetto</b></a>.</p>';
const list =
  '<ul><li>Nessuna spesa di apertura</li><li>Prelievi gratuiti in tutta Europa, anche fuori dagli orari di sportello</li></ul>';

export const HtmlPage = () => (
  <>
    <Example title="text">
      <HTMLBlock source={paragraph + list} />
    </Example>
    <Example title="small icons">
      <HTMLBlock source={list} customListItemIcon="icon-carousel-active" isSmall />
    </Example>
    <Example title="icons">
      <HTMLBlock source={list} customListItemIcon="icon-state-success-simple" />
    </Example>
    <Example title="small text">
      <HTMLBlock source={paragraph} customStyle={{ fontSize: 12, lineHeight: 20 }} />
    </Example>
  </>
);

const { ink, state } = Palette;

/**
 * The values add up to 96, not 100, so they are weights and not full percentages: the first is 42
 * / 96, or 43.75% of the whole. `as const` keeps the icon names literal for `ZynIcon`.
 */
const spending = [
  { key: 'trasporti', value: 42, color: ink.green, icon: 'icon-zyner-categorie-trasporti' },
  { key: 'casa', value: 27, color: ink.lightBlue, icon: 'icon-zyner-categorie-casa' },
  { key: 'alimentari', value: 18, color: state.warning, icon: 'icon-zyner-categorie-alimentari' },
  { key: 'shopping', value: 9, color: ink.blue, icon: 'icon-zyner-categorie-shopping' },
] as const;

/**
 * Takes `icon` out of the item and puts a drawn icon in its place. `labelSize` equals the icon's
 * width and height, so the three numbers should change together.
 */
const items = spending.map(({ icon, ...item }) => ({
  ...item,
  label: item.key,
  labelSize: 32,
  labelComponent: <ZynIcon name={icon} width={32} height={32} />,
}));

/**
 * The second chart clears `labelComponent` after the spread, which leaves the text in `label`, and
 * sets a size that suits text. In the first, icons centred at 125 reach 125 + 16 = 141, inside
 * half of the 320 height.
 */
export const PiePage = () => (
  <>
    <Example title="ring with icons">
      <ZynPieChart data={items} innerRadius={50} labelRadius={125} padValue={4} style={{ height: 320 }} />
    </Example>
    <Example title="pie with texts">
      <ZynPieChart
        data={items.map((item) => ({ ...item, labelComponent: undefined, labelSize: 14 }))}
        outerRadius="60%"
        labelRadius="80%"
        style={{ height: 260 }}
      />
    </Example>
    <Example title="separator line">
      <SeparatorLine color={Palette.line.main} />
    </Example>
  </>
);

const offer = 'Potrai disabilitare il riconoscimento biometrico in qualsiasi momento';

/**
 * The fixed heights grow by 120 with each addition: picture, then text, then two buttons.
 */
export const BiometricPage = () => (
  <>
    <Example title="picture" style={{ height: 240 }}>
      <ZynBiometricAsk />
    </Example>
    <Example title="with a text" style={{ height: 360 }}>
      <ZynBiometricAsk text={offer} />
    </Example>
    <Example title="with buttons" style={{ height: 480 }}>
      <ZynBiometricAsk text={offer} btn1Text="Non ora" btn2Text="Attiva" />
    </Example>
  </>
);
