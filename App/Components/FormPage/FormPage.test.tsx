import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderInApp, settle } from '../../../Tests/render';
import { FormPage } from './index';

test('a double tap that opens a prefilled form does not submit it', async () => {
  const clock = jest.spyOn(performance, 'now').mockReturnValue(1000);
  const submit = jest.fn();
  renderInApp(
    <FormPage defaultValues={{}} button="Avanti" onSubmit={submit}>
      {() => null}
    </FormPage>,
  );
  await settle();
  const tap = (detail: number) => fireEvent.press(screen.getByText('Avanti'), { nativeEvent: { detail } });
  tap(2);
  await settle();
  expect(submit).not.toHaveBeenCalled();
  tap(1);
  await waitFor(() => expect(submit).toHaveBeenCalledTimes(1));
  clock.mockRestore();
});
