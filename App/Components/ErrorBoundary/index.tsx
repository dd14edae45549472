import { Component } from 'react';
import type { ErrorInfo, PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { writeLog } from '../../Services/logging';
import { font, Palette } from '../../Theme';
import { ZynIcon } from '../ZynIcon';

interface ErrorBoundaryProps extends PropsWithChildren {
  /** Replaces the error page, which the customer can leave only by restarting the app. `retry` renders the children anew. */
  fallback?: (retry: () => void) => ReactNode;
}

/** Shows an error page when rendering the children throws. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: Error, info: ErrorInfo) {
    writeLog('ERROR', 'ErrorBoundary catched error:', error);
    writeLog('ERROR', 'ErrorBoundary catched error, ErrorInfo:', info);
  }

  override render() {
    const { children, fallback } = this.props;
    if (!this.state.hasError) return children;
    if (fallback) return fallback(() => this.setState({ hasError: false }));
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
