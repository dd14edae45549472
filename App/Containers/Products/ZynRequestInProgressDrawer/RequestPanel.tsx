import { useState } from 'react';
import type { PageName } from '../../../Services/tracking';
import { ProductPanel } from '../ProductPanel';
import { ZynRequestInProgressDrawer } from './index';

interface RequestPanelProps {
  title: string;
  button: string;
  page: PageName;
}

/** Shown instead of a product that the customer has requested. The button leads to the state of the request. */
export function RequestPanel({ page, ...panel }: RequestPanelProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <ProductPanel {...panel} text="Verifica lo stato della tua richiesta" onPress={() => setIsOpen(true)} />
      <ZynRequestInProgressDrawer visible={isOpen} onClose={() => setIsOpen(false)} trackingPath={page} />
    </>
  );
}
