import { useState } from 'react';
import type { PageName } from '../Services/tracking';
import { MessageDrawer } from './MessageDrawer';
import { TextLink } from './TextLink';

interface HowItWorksProps {
  link?: string;
  /** The title of the drawer that the link opens. `text` and `button` are parts of that drawer, too. */
  title: string;
  text: string;
  button?: string;
  page?: PageName;
  /** The link is in the screen's header, which needs a lighter text colour. */
  light?: boolean;
  /** The link's name for screen readers, if the page has several such links. */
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
