import { StyleSheet, View } from 'react-native';
import { ZynCard } from '../../Components/ZynCard';
import { ZynIcon } from '../../Components/ZynIcon';
import { iconNamed } from '../../Components/ZynIcon/iconNamed';
import { ZynText } from '../../Components/ZynText';
import { Space } from '../../Theme';
import type { ServiceOption } from '../../Utils/productCatalog';
import { isTrivexApp } from '../../Utils/settings';

interface ServiceEntriesProps {
  /** A heading above the list. */
  title?: string;
  entries: Pick<ServiceOption, 'title' | 'icon' | 'onPress'>[];
}

/** Lists buttons that open a product's services. Renders nothing if there are no services. */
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
