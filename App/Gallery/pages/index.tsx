import { ButtonPage } from './Button';
import { ConfirmationPage } from './Confirmation';
import { DrawerPage } from './Drawer';
import { FormPage } from './Form';
import { FramePage } from './Frame';
import { IconPage } from './Icon';
import { InputTextPage } from './InputText';

/** Every page has a name that the address can ask for: `/?gallery=ZynButton`. */
export const groups: Record<string, Record<string, React.JSX.Element>> = {
  Basics: { ZynIcon: <IconPage />, ZynButton: <ButtonPage /> },
  Frame: { ZynHeader: <FramePage /> },
  Drawers: { ZynDrawer: <DrawerPage />, Confirmation: <ConfirmationPage /> },
  Forms: { ZynInputText: <InputTextPage />, FormController: <FormPage /> },
};
