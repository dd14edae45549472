import { useState } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useBackNavigation } from '../Components/useBackNavigation';
import { ZynContainer } from '../Components/ZynContainer';
import { ZynHeader } from '../Components/ZynHeader';
import { ZynIcon } from '../Components/ZynIcon';
import { ZynSafeAreaColored } from '../Components/ZynSafeAreaColored';
import { font, Palette } from '../Theme';
import { groups } from './pages';

const pageNamed = (name: string | undefined) =>
  Object.values(groups)
    .flatMap((pages) => Object.entries(pages))
    .find(([page]) => page === name)?.[1];

interface GalleryPagesProps {
  firstPage?: string;
  /** Where there is something behind the gallery. */
  onLeave?: () => void;
  /** Stands above the list. */
  children?: ReactNode;
}

/** The list of all pages, and each of them. */
export function GalleryPages({ firstPage, onLeave, children }: GalleryPagesProps) {
  const [name, setName] = useState(firstPage);
  const page = pageNamed(name);
  const back = () => {
    setName(undefined);
    return !!page;
  };
  useBackNavigation(back);
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={page ? name : 'Gallery'}
        backButtonText={page ? 'Gallery' : onLeave && 'Back'}
        onPressBackButton={page ? back : onLeave}
      />
      <ZynContainer key={name} style={styles.page}>
        {page ?? (
          <>
            {children}
            <List onOpen={setName} />
          </>
        )}
      </ZynContainer>
    </ZynSafeAreaColored>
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
