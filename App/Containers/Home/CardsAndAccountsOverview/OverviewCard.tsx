import { navigate } from '../../../Services/navigation';
import { useProductServices } from '../../../Services/productServices';
import { ProductCard } from '../../Products/ProductCard/ProductCard';
import { openCardService } from '../cardServices';
import type { OverviewProduct } from './useSelection';

export function OverviewCard({ product }: { product: OverviewProduct }) {
  const { getEnabledServices, getIsServiceEnabled } = useProductServices();
  const { type } = product;
  if (type === 'REQUEST_IN_PROGRESS') return <ProductCard product={product} />;

  const { dossierNumber: numeroPratica } = product.product;
  if (type === 'C_COR') {
    return (
      <ProductCard
        product={product}
        onProductNamePress={() => navigate('BankAccountDetail', { numeroPratica })}
        onSettingsIconPress={() => navigate('BankAccountServicesSettings', { numeroPratica })}
      />
    );
  }
  if (type === 'C_DEP') {
    return (
      <ProductCard
        product={product}
        onProductNamePress={() => navigate('DepositAccountDetail', { numeroPratica })}
        onSettingsIconPress={() => navigate('DepositAccountServicesSettings', { numeroPratica })}
      />
    );
  }
  const { expirationDate: scadenzaCarta } = product.product;
  const pause = () => openCardService('pause', type, product);
  const activate = () => openCardService('activation', type, product);
  if (type === 'C_DEB') {
    return (
      <ProductCard
        product={product}
        onProductNamePress={() => navigate('DebitCardDetail', { numeroPratica })}
        onSettingsIconPress={() => navigate('DebitCardServicesSettings', { numeroPratica, scadenzaCarta })}
        onChangeProductState={pause}
        onButtonPress={activate}
      />
    );
  }
  const params = { numeroPratica, scadenzaCarta };
  const [detail] = getEnabledServices([{ key: 'CA_DETTAGLIO', params }]);
  const [menu] = getEnabledServices([{ key: 'CA_MENU', params }]);
  return (
    <ProductCard
      product={product}
      onProductNamePress={detail?.onPress}
      onSettingsIconPress={menu?.onPress}
      onChangeProductState={getIsServiceEnabled('CA_BLOCCO_TEMPORANEO_CARTA') ? pause : undefined}
      onButtonPress={activate}
    />
  );
}
