import { StyleSheet, View } from 'react-native';
import { ZynCard } from '../../Components/ZynCard';
import { ZynIcon } from '../../Components/ZynIcon';
import { iconNamed } from '../../Components/ZynIcon/iconNamed';
import { ZynText } from '../../Components/ZynText';
import { Space } from '../../Theme';
import type { ServiceOption } from '../../Utils/productCatalog';
import { isTrivexApp } from '../../Utils/settings';

interface ServiceEntriesProps {
  title?: string;
  entries: Pick<ServiceOption, 'title' | 'icon' | 'onPress'>[];
}

export const ServiceEntries = ({ title, entries }: ServiceEntriesProps) =>
  entries.length > 0 && (
    <View style={styles.entries}>
      {!!title && <ZynText as="heading">{title}</ZynText>}
      {entries.map(({ title: name, icon, onPress }) => (
        <ZynCard
          key={name}
          goToButton
          title={name}
          leftImage={<ZynIcon name={iconNamed(isTrivexApp() ? `${icon}-trivex` : icon)} width={40} height={40} />}
          onPress={onPress}
        />
      ))}
    </View>
  );

const styles = StyleSheet.create({ entries: { gap: Space.medium } });
