import { useState } from 'react';
import type { PageName } from '../Services/tracking';
import { MessageDrawer } from './MessageDrawer';
import { TextLink } from './TextLink';

interface HowItWorksProps {
  link?: string;
  /** The drawer's title. `text` and `button` belong to the drawer, too. */
  title: string;
  text: string;
  button?: string;
  page?: PageName;
  /** The link is in the screen's header, which needs a lighter text colour. */
  light?: boolean;
  /** For screen readers, on a page that explains several services: says which one this link explains. */
  label?: string;
}

export function HowItWorks(props: HowItWorksProps) {
  const { link = 'Come funziona?', title, text, button = 'Ok, capito', page, light, label } = props;
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <TextLink light={light} text={link} label={label} onPress={() => setIsOpen(true)} />
      <MessageDrawer
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        title={title}
        texts={[text]}
        button={button}
        trackingPath={page}
      />
    </>
  );
}
