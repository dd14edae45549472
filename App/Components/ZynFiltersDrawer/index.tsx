import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageName } from '../../Services/tracking';
import { ApplicationStyles, Space } from '../../Theme';
import { periods } from '../../Utils/periods';
import { TextLink } from '../TextLink';
import { ZynDrawer } from '../ZynDrawer';
import { ZynDropdownSelection } from '../ZynDropdownSelection';
import { ZynText } from '../ZynText';
import { CalendarPage } from './CalendarPage';
import { MainPage } from './MainPage';
import type { FilterChoices } from './MainPage';
import type { ListFilters } from './filters';
import { useFilters } from './useFilters';

interface ZynFiltersDrawerProps extends FilterChoices {
  visible: boolean;
  /** The list's current filters. The drawer starts with them at each opening. */
  filters: ListFilters;
  /** The filters that "Resetta filtri" restores. */
  defaults: ListFilters;
  onClose: () => void;
  onPressConfirmBtn: (filters: ListFilters) => void;
  trackingPath?: PageName;
}

type Page = 'main' | 'period' | 'operator' | 'calendar';

const ALL = 'Tutti';

export function ZynFiltersDrawer(props: ZynFiltersDrawerProps) {
  const { visible, onClose, rivedoOperatorsList = [] } = props;
  const state = useFilters(props.filters, props.defaults, visible);
  const [page, setPage] = useState<Page>('main');
  /** The first and last day before the calendar opened. Leaving the calendar without confirming restores them. */
  const [daysBefore, setDaysBefore] = useState<[number | null, number | null]>([null, null]);
  const { filters, change } = state;
  const toMain = () => setPage('main');

  function openCalendar(): void {
    setDaysBefore([filters.startDay, filters.endDay]);
    setPage('calendar');
  }
  function leaveCalendar(): void {
    state.setDays(...daysBefore);
    toMain();
  }
  const confirm = {
    main: { text: 'Mostra risultati', disabled: state.isWrong, run: () => props.onPressConfirmBtn(filters) },
    calendar: { text: 'Conferma', disabled: state.areDaysWrong, run: toMain },
    period: undefined,
    operator: undefined,
  }[page];
  const back = page === 'main' ? onClose : page === 'calendar' ? leaveCalendar : toMain;

  return (
    <ZynDrawer
      visible={visible}
      onClose={onClose}
      onBack={back}
      onBackButtonPress={back}
      onModalHide={toMain}
      multipleScreens
      // Scrolling through the months must not drag the drawer down.
      swipeable={page !== 'calendar'}
      cancelText={page === 'main' ? ' ' : undefined}
      deleteChanges={back}
      label="Filtri"
      // Keeps the confirm button visible however long the list of filters is.
      shadowedConfirmButton
      textConfirmButton={confirm?.text}
      confirmButtonDisabled={confirm?.disabled}
      onPressConfirmBtn={confirm?.run}
      trackingPath={props.trackingPath}
      trackingStepName="Filtri"
      childrenStyle={styles.content}
    >
      <View style={styles.heading}>
        <ZynText as="title">
          {page === 'period' || page === 'calendar' ? 'Periodicità di riferimento' : 'Filtri'}
        </ZynText>
        {page === 'main' && <TextLink text="Resetta filtri" onPress={state.reset} />}
      </View>
      {page === 'main' && (
        <MainPage
          {...props}
          state={state}
          onOpenPeriod={() => setPage('period')}
          onOpenOperator={() => setPage('operator')}
          onOpenCalendar={openCalendar}
        />
      )}
      {page === 'period' && (
        <ZynDropdownSelection
          list={Object.values(periods).map(({ label }) => label)}
          values={Object.keys(periods) as (keyof typeof periods)[]}
          selected={filters.periodicity}
          description={filters.periodicity && periods[filters.periodicity].label}
          handleSelection={(periodicity) => {
            change({ periodicity });
            toMain();
          }}
        />
      )}
      {page === 'operator' && (
        <ZynDropdownSelection
          list={[ALL, ...rivedoOperatorsList]}
          values={[ALL, ...rivedoOperatorsList]}
          selected={filters.operator ?? ALL}
          description={filters.operator ?? ALL}
          handleSelection={(name) => {
            change({ operator: name === ALL ? undefined : name });
            toMain();
          }}
        />
      )}
      {page === 'calendar' && <CalendarPage state={state} />}
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Space.page },
  heading: { ...ApplicationStyles.ends, marginBottom: Space.medium },
});
