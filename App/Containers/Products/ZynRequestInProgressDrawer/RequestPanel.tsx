import { useState } from 'react';
import type { PageName } from '../../../Services/tracking';
import { ProductPanel } from '../ProductPanel';
import { ZynRequestInProgressDrawer } from './index';

interface RequestPanelProps {
  title: string;
  button: string;
  page: PageName;
}

/** In the place of a product that the customer has asked for: where to see what has become of it. */
export function RequestPanel({ page, ...panel }: RequestPanelProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <ProductPanel {...panel} text="Verifica lo stato della tua richiesta" onPress={() => setIsOpen(true)} />
      <ZynRequestInProgressDrawer visible={isOpen} onClose={() => setIsOpen(false)} trackingPath={page} />
    </>
  );
}
