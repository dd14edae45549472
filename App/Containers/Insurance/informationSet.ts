import { openBankPdf } from '../../Services/bankPdf';
import { trackAction } from '../../Services/tracking';
import type { PageName } from '../../Services/tracking';

/** Opens the legally required information about the policy, a PDF that is the same for all customers. */
export async function openInformationSet(
  page: PageName,
  { service_name, step_name }: { service_name: string; step_name: string },
): Promise<void> {
  const isOpen = await openBankPdf({ site: '/documenti/trasparenza/FI0001.pdf', name: 'FI0001' });
  if (!isOpen) return;
  const overrideConfig = { product_name: 'polizza_libera', service_name, step_name, step_number: 1 };
  trackAction(page, { overrideConfig: { ...overrideConfig, nome_documento: 'Set informativo' } }, 'download_documento');
}
