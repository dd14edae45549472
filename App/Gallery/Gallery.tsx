import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { CoverHost } from '../Components/CoverHost';
import { useBackNavigation } from '../Components/useBackNavigation';
import { ZynContainer } from '../Components/ZynContainer';
import { ZynHeader } from '../Components/ZynHeader';
import { ZynIcon } from '../Components/ZynIcon';
import { ZynLoader } from '../Components/ZynLoader';
import { ZynNotification } from '../Components/ZynNotification';
import { ZynSafeAreaColored } from '../Components/ZynSafeAreaColored';
import { store } from '../Store';
import { font, loadFonts, Palette } from '../Theme';
import { firstPage } from './address';
import { groups } from './pages';

const pageNamed = (name: string | undefined) =>
  Object.values(groups)
    .flatMap((pages) => Object.entries(pages))
    .find(([page]) => page === name)?.[1];

export function Gallery() {
  const [name, setName] = useState(firstPage);
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void loadFonts().finally(() => setReady(true));
  }, []);

  const page = pageNamed(name);
  const back = () => {
    setName(undefined);
    return !!page;
  };
  useBackNavigation(back);
  if (!ready) return null;
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <CoverHost>
          <ZynSafeAreaColored>
            <ZynHeader bigTitle={page ? name : 'Gallery'} backButtonText={page && 'Gallery'} onPressBackButton={back} />
            <ZynContainer key={name} style={styles.page}>
              {page ?? <List onOpen={setName} />}
            </ZynContainer>
          </ZynSafeAreaColored>
        </CoverHost>
        <ZynLoader />
        <ZynNotification />
      </SafeAreaProvider>
    </Provider>
  );
}

const List = ({ onOpen }: { onOpen: (name: string) => void }) =>
  Object.entries(groups).map(([group, pages]) => (
    <View key={group} style={styles.group}>
      <Text role="heading" style={styles.title}>
        {group}
      </Text>
      {Object.keys(pages).map((name) => (
        <Pressable key={name} role="button" onPress={() => onOpen(name)} style={styles.line}>
          <Text style={styles.name}>{name}</Text>
          <ZynIcon name="icon-arrow-go" />
        </Pressable>
      ))}
    </View>
  ));

const styles = StyleSheet.create({
  page: { padding: 20 },
  group: { marginBottom: 24 },
  title: { ...font('Bold', 16, 24), color: Palette.text.main },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: Palette.line.main,
  },
  name: { ...font('Regular', 14, 24), color: Palette.text.main },
});
