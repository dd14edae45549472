import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { TextLink } from '../../../Components/TextLink';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import type { PageName } from '../../../Services/tracking';
import { Space } from '../../../Theme';
import { PackDrawer, PackName } from '../PolicyChange/Packs';
import { texts } from './texts';

const { title, text, text2, cancel, details, button } = texts.unavailableModal;

interface UnavailablePackProps {
  code?: string;
  visible: boolean;
  onClose: () => void;
  /** Begins with what the pack is, and not with why it can't be had. */
  showsPage: boolean;
  trackingPath: PageName;
}

/** Why a pack can't be added, and what it would be. */
export function UnavailablePack({ code, visible, onClose, showsPage, trackingPath }: UnavailablePackProps) {
  const [, content] = useCms('ModificaPolizza');
  const [wantsPage, setWantsPage] = useState(false);
  const isPage = showsPage || wantsPage;
  const heading = cmsText(content?.title, title);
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
        trackingStepName={heading}
      >
        <DrawerHeading title={heading} link={cancel} onPress={close} />
        <PackName code={code ?? ''} />
        <ZynText as="label">{text2}</ZynText>
        <ZynText>{text}</ZynText>
        <TextLink text={details} onPress={() => setWantsPage(true)} />
      </ZynDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  drawer: { gap: Space.medium, paddingHorizontal: Space.page },
});
