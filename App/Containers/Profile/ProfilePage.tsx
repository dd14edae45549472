import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonNote } from '../../Components/ButtonNote';
import { leavePage } from '../../Components/InfoPage';
import { ZynButton } from '../../Components/ZynButton';
import { ZynContainer } from '../../Components/ZynContainer';
import { ZynHeader } from '../../Components/ZynHeader';
import type { IconName } from '../../Components/ZynIcon';
import { ZynSafeAreaColored } from '../../Components/ZynSafeAreaColored';
import { ApplicationStyles, Space } from '../../Theme';

interface ProfilePageProps {
  title: string;
  back?: string;
  subtitle?: string;
  headerChildren?: ReactNode;
  titleIcon?: { name: IconName; label: string; onPress: () => void };
  children?: ReactNode;
  button?: { text: string; disabled?: boolean; onPress: () => void };
  note?: string;
}

export const ProfilePage = (props: ProfilePageProps) => {
  const { title, back = 'I tuoi dati', subtitle, headerChildren, titleIcon, children, button, note } = props;
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={title}
        subTitle={subtitle}
        backButtonText={back}
        onPressBackButton={leavePage}
        titleIcon={titleIcon?.name}
        titleIconLabel={titleIcon?.label}
        onPressTitleIcon={titleIcon?.onPress}
      >
        {headerChildren}
      </ZynHeader>
      <ZynContainer
        style={styles.page}
        bottomElement={
          button && (
            <View style={styles.bottom}>
              {!!note && <ButtonNote text={note} />}
              <ZynButton buttonType="primary" {...button} />
            </View>
          )
        }
      >
        {children}
      </ZynContainer>
    </ZynSafeAreaColored>
  );
};

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, gap: Space.large, paddingVertical: Space.huge, paddingHorizontal: Space.page },
  bottom: { gap: Space.medium },
});
