import type { OverviewSmallCardProps } from '../../../Components/OverviewSmallCard';
import type { useProductServices } from '../../../Services/productServices';
import type { ServiceRequest } from '../../../Utils/productCatalog';
import type { GenericProduct } from '../../Products/genericProducts';
import { askForPolicy } from '../askForPolicy';

/** The first button depends on the policy's status: modify the policy, reactivate it, or request a new one. */
export function shortcutsFor(
  { product }: GenericProduct<'POLIZ_LIB'>,
  { getEnabledServices }: ReturnType<typeof useProductServices>,
): OverviewSmallCardProps {
  const { status, dossierNumber } = product;
  const params = { numeroPratica: dossierNumber };
  const isOver = status === 'REC' || status === 'CLO';
  const first: ServiceRequest =
    status === 'STB'
      ? { key: 'ASS_RIATTIVA_POLIZZA', params }
      : isOver
        ? { key: 'ASS_RICHIEDI_POLIZZA', onPress: () => askForPolicy() }
        : { key: 'ASS_MODIFICA_POLIZZA', params };
  return {
    operations: getEnabledServices([first, { key: 'ASS_DENUNCIA_UN_SINISTRO', params: { dossierNumber } }]),
    alternateTypes: isOver || status === 'STB',
  };
}
