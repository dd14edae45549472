import { useEffect } from 'react';
import { FullScreenLoader } from '../../../Components/FullScreenLoader';
import { startUp } from './startUp';

export function LoaderScreen() {
  useEffect(() => void startUp(), []);
  return <FullScreenLoader />;
}
