import type { ScreenProps } from '../../../Services/navigation';
import { LostCredentials } from './LostCredentials';
import { NewPassword } from './NewPassword';

export interface RecoveryParams {
  /** The token from the link in the recovery e-mail. */
  fromEmail?: string;
}

export function RecoveryScreen({ route }: ScreenProps<'Recovery'>) {
  const token = route.params?.fromEmail;
  return token ? <NewPassword key={token} token={token} /> : <LostCredentials />;
}
