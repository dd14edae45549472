import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { HomeHeaderButtons } from '../../../Components/HomeHeaderButtons';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { InfoPage, leavePage } from '../../../Components/InfoPage';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { markAsRead } from '../../../Services/inbox';
import { writeLog } from '../../../Services/logging';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';

export function MessageCenterDetailScreen({ route }: ScreenProps<'MessageCenterDetail'>) {
  const message = route.params?.message;
  const unread = message?.isRead === false ? message.id : undefined;
  useEffect(() => {
    if (unread)
      markAsRead(unread).catch((error) => writeLog('ERROR', 'MessageCenter: the message stays unread', error));
  }, [unread]);
  // On narrow phones the header's buttons leave too little room for the longer text.
  const back = useWindowDimensions().width < 360 ? 'Messaggi' : 'I tuoi messaggi';
  if (!message) {
    return <InfoPage drawing="empty" title="Messaggio" back={back} text="Questo messaggio non c'è più." />;
  }
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={message.title}
        subTitle={message.extras?.sottotitolo}
        backButtonText={back}
        onPressBackButton={leavePage}
        rightElement1={<HomeHeaderButtons />}
      />
      <ZynContainer style={styles.page}>
        <HTMLBlock source={message.body} />
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({ page: { padding: Space.page } });
