import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { TextLink } from '../../../Components/TextLink';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { useTexts } from '../../../Services/content';
import type { PageName } from '../../../Services/tracking';
import { Space } from '../../../Theme';
import { PackDrawer, PackName } from '../PolicyChange/Packs';
import { texts } from './texts';

interface UnavailablePackProps {
  code?: string;
  visible: boolean;
  onClose: () => void;
  /** For a suspended policy: opens the description at once, not the explanation that the pack is unavailable. */
  showsDescription: boolean;
  trackingPath: PageName;
}

export function UnavailablePack({ code, visible, onClose, showsDescription, trackingPath }: UnavailablePackProps) {
  const { title, text, state, cancel, details, button } = useTexts('ModificaPolizza', texts).unavailableModal;
  const [isDescriptionOpen, setIsDescriptionOpen] = useState(false);
  const isDescription = showsDescription || isDescriptionOpen;
  const close = () => {
    setIsDescriptionOpen(false);
    onClose();
  };
  return (
    <>
      <PackDrawer
        code={code}
        visible={visible && isDescription}
        onClose={close}
        button={button}
        trackingPath={trackingPath}
      />
      <ZynDrawer
        visible={visible && !isDescription}
        onClose={close}
        textConfirmButton={button}
        onPressConfirmBtn={close}
        childrenStyle={styles.drawer}
        trackingPath={trackingPath}
        trackingStepName={title}
      >
        <DrawerHeading title={title} link={cancel} onPress={close} />
        <PackName code={code ?? ''} />
        <ZynText as="label">{state}</ZynText>
        <ZynText>{text}</ZynText>
        <TextLink text={details} onPress={() => setIsDescriptionOpen(true)} />
      </ZynDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  drawer: { gap: Space.medium, paddingHorizontal: Space.page },
});
