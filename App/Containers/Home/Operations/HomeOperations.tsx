import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CarouselTitle } from '../../../Components/CarouselTitle';
import { EmptyState } from '../../../Components/EmptyState';
import { ZynCarousel } from '../../../Components/ZynCarousel';
import { ZynSmallCard } from '../../../Components/ZynSmallCard';
import { ZynText } from '../../../Components/ZynText';
import { actions, store, useSelector } from '../../../Store';
import { MAX_FAVORITE_OPERATIONS } from '../../../Store/cachedDataSlice';
import { userSelectors } from '../../../Store/userSelectors';
import { Palette } from '../../../Theme';
import { showUploadDocumentCCbase } from '../../../Utils/documentUpload';
import { splitArrayInChunks } from '../../../Utils/text';
import { BankAccountUploadVerificaContoBase } from '../../ProductServices/IncomeDocument';
import { OperationTile, tileGap, tileMargin, useTiles } from './OperationTile';
import { findOperations, useOperations } from './useOperations';
import type { Operation } from './useOperations';

const edit = () => store.dispatch(actions.setIsEditingFavoriteOperations(true));

export function HomeOperations({ closeDrawer }: { closeDrawer: () => void }) {
  const [isUploading, setIsUploading] = useState(false);
  const upload = showUploadDocumentCCbase(useSelector(userSelectors.getBankAccountLightVisibleFromUI));
  const sections = useOperations(closeDrawer, () => setIsUploading(true));
  const isKnown = useSelector(userSelectors.areProductsKnown);
  const favorites = findOperations(useSelector(userSelectors.getUserFavoriteOperations), sections);
  return (
    <View>
      <ZynText as="title" style={styles.title}>
        Operazioni
      </ZynText>
      {sections.length > 0 ? (
        <>
          <CarouselTitle title="Preferite" showBtn={favorites.length > 0} btnTitle="Modifica" onPress={edit} />
          <Favorites favorites={favorites} />
        </>
      ) : isKnown ? (
        <EmptyState text="Non ci sono operazioni disponibili per i tuoi prodotti." />
      ) : (
        <ActivityIndicator aria-label="Caricamento in corso" color={Palette.text.color} />
      )}
      {sections.map(({ name, entries }) => (
        <View key={name}>
          <CarouselTitle title={name} />
          <View style={styles.tiles}>
            {entries.map((entry) => (
              <OperationTile key={entry.screen} {...entry} />
            ))}
          </View>
        </View>
      ))}
      <BankAccountUploadVerificaContoBase
        visible={isUploading}
        onClose={() => setIsUploading(false)}
        numeroPratica={upload.dossierNumber}
        productType={upload.type}
      />
    </View>
  );
}

function Favorites({ favorites }: { favorites: Operation[] }) {
  const { columns } = useTiles();
  const tiles = favorites.map((operation) => <OperationTile key={operation.screen} {...operation} />);
  if (favorites.length < MAX_FAVORITE_OPERATIONS) tiles.push(<AddTile key="add" />);
  if (tiles.length <= columns) return <View style={styles.tiles}>{tiles}</View>;
  return (
    <ZynCarousel
      items={splitArrayInChunks(tiles, columns).map((page, index) => (
        <View key={index} style={styles.tiles}>
          {page}
        </View>
      ))}
    />
  );
}

const AddTile = () => (
  <ZynSmallCard
    hideRightIcon
    iconName="icon-add"
    textFirstLine="Aggiungi"
    textSecondLine="operazione"
    onCardPress={edit}
    style={[styles.add, { width: useTiles().width }]}
  />
);

const styles = StyleSheet.create({
  title: { marginHorizontal: tileMargin },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: tileGap, marginHorizontal: tileMargin },
  add: { backgroundColor: Palette.surface.soft, boxShadow: 'none' },
});
