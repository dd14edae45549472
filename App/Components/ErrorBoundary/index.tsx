import { Component } from 'react';
import type { ErrorInfo, PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { writeLog } from '../../Services/logging';
import { font, Palette } from '../../Theme';
import { ZynIcon } from '../ZynIcon';

/** Shows an error page when rendering the children throws. The customer has to restart the app. */
export class ErrorBoundary extends Component<PropsWithChildren, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: Error, info: ErrorInfo) {
    writeLog('ERROR', 'ErrorBoundary catched error:', error);
    writeLog('ERROR', 'ErrorBoundary catched error, ErrorInfo:', info);
  }

  override render() {
    if (!this.state.hasError) return this.props.children;
    return (
      <View style={styles.page}>
        <ZynIcon name="icon-state-error-big" width={100} height={100} />
        <Text role="alert" style={styles.text}>
          Si è verificato un problema, chiudi e riapri l'app per procedere
        </Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Palette.surface.main },
  text: {
    ...font('SemiBold', 17),
    marginTop: 30,
    marginHorizontal: 25,
    textAlign: 'center',
    color: Palette.text.main,
  },
});
