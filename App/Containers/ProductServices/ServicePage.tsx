import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { TextLink } from '../../Components/TextLink';
import { ZynContainer } from '../../Components/ZynContainer';
import { ZynHeader } from '../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../Components/ZynSafeAreaColored';
import { ApplicationStyles, Space } from '../../Theme';

interface ServicePageProps {
  title: string;
  back: string;
  onBack: () => void;
  /** For what is being changed here: a second way back, beside the first. */
  onCancel?: () => void;
  /** Under the title: what explains the service. */
  help?: ReactNode;
  /** What can be done here. */
  bottom?: ReactNode;
  children: ReactNode;
}

/** A page of a product's service: its facts below each other, and what can be done about them. */
export const ServicePage = ({ title, back, onBack, onCancel, help, bottom, children }: ServicePageProps) => (
  <ZynSafeAreaColored>
    <ZynHeader
      bigTitle={title}
      backButtonText={back}
      onPressBackButton={onBack}
      rightElement1={onCancel && <TextLink light text="Annulla" onPress={onCancel} />}
    >
      {help}
    </ZynHeader>
    <ZynContainer style={styles.page} bottomElement={bottom}>
      {children}
    </ZynContainer>
  </ZynSafeAreaColored>
);

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, paddingVertical: Space.huge, paddingHorizontal: Space.page, gap: Space.large },
});
