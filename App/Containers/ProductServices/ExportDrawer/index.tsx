import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { EditionIcons } from '../../../Components/EditionIcons';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import type { ExportFormat } from '../../../Services/exports/heading';
import { reportFailure } from '../../../Services/failures';
import { withLoader } from '../../../Services/loader';
import type { PageName } from '../../../Services/tracking';
import { font, Palette } from '../../../Theme';
import { texts } from './texts';

const formats: ExportFormat[] = ['xlsx', 'pdf'];

interface ExportDrawerProps {
  visible: boolean;
  onClose: () => void;
  /** Writes and opens the file, once the drawer is gone. */
  write: (format: ExportFormat) => Promise<void>;
  trackingPath?: PageName;
}

/** The choice of the kind of file that a list is taken along in. */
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
      <Text role="heading" style={styles.title}>
        {texts.title}
      </Text>
      <ZynRadioGroup
        label={texts.title}
        values={formats}
        selected={format}
        onChangeSelected={setFormat}
        style={styles.choices}
      >
        {formats.map((name) => (
          <ZynCard
            key={name}
            goToButton
            hasRightIcon={false}
            title={texts.formats[name]}
            rightIconSelected={<ZynIcon name={EditionIcons.iconStateSuccessSimple} width={24} height={24} />}
          />
        ))}
      </ZynRadioGroup>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20 },
  title: { ...font('Bold', 21, 32), marginBottom: 20, color: Palette.text.main },
  choices: { gap: 12, marginBottom: 12 },
});
