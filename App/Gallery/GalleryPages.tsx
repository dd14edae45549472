import { useState } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useBackKey } from '../Components/useBackNavigation';
import { ZynContainer } from '../Components/ZynContainer';
import { ZynHeader } from '../Components/ZynHeader';
import { ZynIcon } from '../Components/ZynIcon';
import { ZynSafeAreaColored } from '../Components/ZynSafeAreaColored';
import { ZynText } from '../Components/ZynText';
import { Palette, Space } from '../Theme';
import { groups } from './pages';

const pageNamed = (name: string | undefined) =>
  Object.values(groups)
    .flatMap((pages) => Object.entries(pages))
    .find(([page]) => page === name)?.[1];

interface GalleryPagesProps {
  firstPage?: string;
  /** Called when the developer leaves the gallery. Without this function the list has no back button. */
  onLeave?: () => void;
  children?: ReactNode;
}

export function GalleryPages({ firstPage, onLeave, children }: GalleryPagesProps) {
  const [name, setName] = useState(firstPage);
  const page = pageNamed(name);
  const back = () => {
    setName(undefined);
    return !!page;
  };
  useBackKey(back);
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
      <ZynText as="heading">{group}</ZynText>
      {Object.keys(pages).map((name) => (
        <Pressable key={name} role="button" onPress={() => onOpen(name)} style={styles.line}>
          <ZynText>{name}</ZynText>
          <ZynIcon name="icon-arrow-go" />
        </Pressable>
      ))}
    </View>
  ));

const styles = StyleSheet.create({
  page: { padding: Space.page },
  group: { marginBottom: Space.huge },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: Palette.line.main,
  },
});
