import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ExportDrawer } from '../../../Components/ExportDrawer';
import { ZynFiltersDrawer } from '../../../Components/ZynFiltersDrawer';
import { describeFilters } from '../../../Components/ZynFiltersDrawer/limits';
import { ZynIconButton } from '../../../Components/ZynIconButton';
import { ZynText } from '../../../Components/ZynText';
import type { PageName } from '../../../Services/tracking';
import { Palette, Space } from '../../../Theme';
import { periods } from '../../../Utils/periods';
import { exporters, exportOperations } from './exports';
import { groups } from './filters';
import type { TransactionType } from './records';
import type { useTransactionsListHeader } from './useTransactionsListHeader';

type Operations<Kind extends TransactionType> = ReturnType<typeof useTransactionsListHeader<Kind>>;

interface TransactionsListHeaderProps {
  title?: string;
  showDownloadIcon?: boolean;
  showFilterIcon?: boolean;
  /** Draws the icons on round, light backgrounds. */
  filledIcons?: boolean;
  /** The opacity of the header's background, from 0 to 1. Raise it while the rows scroll under the header. */
  opacity?: number;
}

const pages: Partial<Record<TransactionType, PageName>> = {
  BONIFICO_SEPA_AGEV_FISCALI: 'homebanking.pagamenti.bonifici',
  BONIFICO_EXTRA_SEPA: 'homebanking.pagamenti.bonifici',
  BONIFICO_RICORRENTE: 'homebanking.pagamenti.bonifici',
  GIROCONTO: 'homebanking.pagamenti.giroconto',
  GIROCONTO_RICORRENTI: 'homebanking.pagamenti.giroconto',
  RICARICA_TELEFONICA: 'homebanking.pagamenti.ricaricheTelefoniche',
  BOLLETTINO: 'homebanking.pagamenti.bollettini',
  BICANTO: 'homebanking.prodotti.cartaDiDebito.bicanto',
  ADDEBITI_DIRETTI: 'homebanking.prodotti.contoCorrente.addebitiDiretti',
};

export function TransactionsListHeader<Kind extends TransactionType>(
  props: TransactionsListHeaderProps & Operations<Kind>,
) {
  const { type, list, filters, filledIcons, opacity, showDownloadIcon = true, showFilterIcon = true } = props;
  const [drawer, setDrawer] = useState<'download' | 'filters'>();
  const close = () => setDrawer(undefined);
  const isMandates = type === 'ADDEBITI_DIRETTI';
  // The chosen period replaces the title of the direct debits.
  const period = isMandates && props.isFiltered && filters.periodicity;
  const title = period ? periods[period].label : props.title;
  // The title already says "Ultimi 3 mesi", but not which days the customer has chosen.
  const isPeriodInTitle = period && period !== 'custom';
  const filterText = describeFilters(
    isPeriodInTitle ? { ...filters, periodicity: undefined } : filters,
    'accounts',
    groups[type],
  );
  const icon = { disc: filledIcons, color: Palette.lightColorIcon.color };
  return (
    <View style={styles.row}>
      {opacity !== undefined && <View style={[StyleSheet.absoluteFill, styles.ground, { opacity }]} />}
      <View style={styles.title}>
        <ZynText as="heading">{title}</ZynText>
        {props.isFiltered && !!filterText && (
          <ZynText as="caption" aria-live="polite">
            {filterText}
          </ZynText>
        )}
      </View>
      {showDownloadIcon && exporters[type] && !!list?.length && (
        <ZynIconButton {...icon} name="icon-download" label="Scarica la lista" onPress={() => setDrawer('download')} />
      )}
      {showFilterIcon && (
        <ZynIconButton {...icon} name="icon-filtra" label="Filtra la lista" onPress={() => setDrawer('filters')} />
      )}
      <ZynFiltersDrawer
        visible={drawer === 'filters'}
        conto
        showTypology={false}
        directDebits={isMandates}
        thirdPart={type === 'THIRD_PART'}
        checkboxes={groups[type]}
        rivedoOperatorsList={props.rivedoOperatorsList}
        filters={filters}
        defaults={props.defaults}
        onClose={close}
        onPressConfirmBtn={(chosen) => {
          close();
          props.onConfirmFilter(chosen);
        }}
        trackingPath={pages[type]}
      />
      <ExportDrawer
        visible={drawer === 'download'}
        onClose={close}
        write={(format) =>
          exportOperations(format, { ...props, list: list ?? [], filters: props.isFiltered ? filters : undefined })
        }
        trackingPath={pages[type]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.large, minHeight: 56 },
  ground: { backgroundColor: Palette.surface.main },
  title: { flex: 1 },
});
