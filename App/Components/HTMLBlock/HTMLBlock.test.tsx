import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../Tests/render';
import * as navigation from '../../Services/navigation';
import { HTMLBlock } from './index';

test('web pages open inside the app, also from bold words; no other address does anything', () => {
  const open = jest.spyOn(navigation, 'navigateByName').mockReturnValue(true);
  renderInApp(
    <HTMLBlock
      source={`<p>Leggi <a href="https://www.zynera.example/a"><b>le condizioni</b></a>,
        <a href="javascript:alert(1)">uno</a>, <a href="file:///data/token">due</a></p>`}
    />,
  );
  for (const words of ['le condizioni', 'uno', 'due']) fireEvent.press(screen.getByText(words));
  expect(open.mock.calls).toEqual([
    ['WebView', { props: { uri: 'https://www.zynera.example/a', backButtonText: 'Indietro' } }],
  ]);
});
