import { createNavigatorFactory, DefaultTheme, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type {
  DefaultNavigatorOptions,
  EventMapBase,
  ParamListBase,
  StackNavigationState,
} from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  object,
  EventMapBase,
  unknown
>;

/**
 * Replaces React Navigation's own stack in browsers. That stack contains headers and animations, which this app doesn't
 * use there, and loading them would delay the first page.
 */
function Stack(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(
    <View style={styles.all}>
      {state.routes.map(({ key }, index) => {
        const isBeneath = index !== state.index;
        return (
          <View key={key} aria-hidden={isBeneath} style={[styles.screen, isBeneath && styles.beneath]}>
            {descriptors[key]?.render()}
          </View>
        );
      })}
    </View>,
  );
}

export const createStack = createNavigatorFactory(Stack);

const styles = StyleSheet.create({
  all: { flex: 1 },
  screen: { ...StyleSheet.absoluteFill, backgroundColor: DefaultTheme.colors.background },
  beneath: { display: 'none' },
});
