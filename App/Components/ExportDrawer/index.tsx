import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ExportFormat } from '../../Services/exports/heading';
import { reportFailure } from '../../Services/failures';
import { withLoader } from '../../Services/loader';
import type { PageName } from '../../Services/tracking';
import { Space } from '../../Theme';
import { ZynCard } from '../ZynCard';
import { ZynDrawer } from '../ZynDrawer';
import { ZynRadioGroup } from '../ZynRadioGroup';
import { ZynText } from '../ZynText';
import { texts } from './texts';

const formats: ExportFormat[] = ['xlsx', 'pdf'];

interface ExportDrawerProps {
  visible: boolean;
  onClose: () => void;
  /** Writes the exported file and opens it. Called after the drawer has closed. */
  write: (format: ExportFormat) => Promise<void>;
  trackingPath?: PageName;
}

export function ExportDrawer({ visible, onClose, write, trackingPath }: ExportDrawerProps) {
  const [format, setFormat] = useState<ExportFormat>();
  const [confirmed, setConfirmed] = useState(false);

  async function finish(): Promise<void> {
    setFormat(undefined);
    setConfirmed(false);
    if (!confirmed || !format) return;
    await withLoader(write(format)).catch((error) =>
      reportFailure(error, { log: 'Esportazione lista: KO', banner: 'Errore nel download del file' }),
    );
  }

  return (
    <ZynDrawer
      visible={visible}
      onClose={onClose}
      multipleScreens
      cancelText=" "
      label={texts.title}
      textConfirmButton={texts.confirm}
      confirmButtonDisabled={!format}
      onPressConfirmBtn={() => {
        setConfirmed(true);
        onClose();
      }}
      onModalHide={() => void finish()}
      trackingPath={trackingPath}
      trackingStepName={texts.title}
      childrenStyle={styles.content}
    >
      <ZynText as="title" style={styles.title}>
        {texts.title}
      </ZynText>
      <ZynRadioGroup
        label={texts.title}
        values={formats}
        selected={format}
        onChangeSelected={setFormat}
        style={styles.choices}
      >
        {formats.map((name) => (
          <ZynCard key={name} goToButton title={texts.formats[name]} />
        ))}
      </ZynRadioGroup>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Space.page },
  title: { marginBottom: Space.page },
  choices: { gap: Space.medium, marginBottom: Space.medium },
});
