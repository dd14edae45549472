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
  /** Skips the reason and shows the pack's description at once. */
  showsPage: boolean;
  trackingPath: PageName;
}

export function UnavailablePack({ code, visible, onClose, showsPage, trackingPath }: UnavailablePackProps) {
  const { title, text, state, cancel, details, button } = useTexts('ModificaPolizza', texts).unavailableModal;
  const [wantsPage, setWantsPage] = useState(false);
  const isPage = showsPage || wantsPage;
  const close = () => {
    setWantsPage(false);
    onClose();
  };
  return (
    <>
      <PackDrawer code={code} visible={visible && isPage} onClose={close} button={button} trackingPath={trackingPath} />
      <ZynDrawer
        visible={visible && !isPage}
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
        <TextLink text={details} onPress={() => setWantsPage(true)} />
      </ZynDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  drawer: { gap: Space.medium, paddingHorizontal: Space.page },
});
