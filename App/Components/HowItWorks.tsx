import { useState } from 'react';
import type { PageName } from '../Services/tracking';
import { MessageDrawer } from './MessageDrawer';
import { TextLink } from './TextLink';

interface HowItWorksProps {
  link?: string;
  /** Of the drawer, as are `text` and `button`. */
  title: string;
  text: string;
  button?: string;
  page?: PageName;
  /** On the header's ground. */
  light?: boolean;
  /** Names the service for screen readers, where several are explained. */
  label?: string;
}

/** A link that explains a service in a drawer. */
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
