import type { ScreenProps } from '../../../Services/navigation';
import { LostCredentials } from './LostCredentials';
import { NewPassword } from './NewPassword';

export interface RecoveryParams {
  /** What the link from the e-mail holds. */
  fromEmail?: string;
}

export function RecoveryScreen({ route }: ScreenProps<'Recovery'>) {
  const token = route.params?.fromEmail;
  return token ? <NewPassword key={token} token={token} /> : <LostCredentials />;
}
