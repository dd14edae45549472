import { StyleSheet, View } from 'react-native';
import { ZynCard } from '../../Components/ZynCard';
import { ZynIcon } from '../../Components/ZynIcon';
import { editionIconNamed } from '../../Components/ZynIcon/iconNamed';
import { ZynText } from '../../Components/ZynText';
import { Space } from '../../Theme';
import type { ServiceOption } from '../../Utils/productCatalog';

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
          leftImage={<ZynIcon name={editionIconNamed(icon)} width={40} height={40} />}
          onPress={onPress}
        />
      ))}
    </View>
  );

const styles = StyleSheet.create({ entries: { gap: Space.medium } });
