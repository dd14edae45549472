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
 * Draws the screens of a stack, the last one on top. In browsers the library's own stack brings headers, animations and
 * lists along, which no page here has, and the first page would wait for them.
 */
function Stack(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(
    <View style={styles.all}>
      {state.routes.map(({ key }, place) => {
        const isBeneath = place !== state.index;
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
