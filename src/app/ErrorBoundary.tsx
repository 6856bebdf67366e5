import { Component, type ErrorInfo, type PropsWithChildren } from "react";
import { isDevBuild } from "@/common/buildInfo";
import { errorReporter } from "@/core/errorReporter";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { Alert } from "@/platform/alert";
import { restartApp } from "@/platform/appRestart";

interface ErrorBoundaryProps extends PropsWithChildren {
  /** In which builds the user is offered a restart; any other text means in none. */
  catchErrors: string;
}

function restart(): void {
  restartApp().catch((error: unknown) => logger.error("Failed to restart the app:", error));
}

/** Offers a restart when drawing fails. What failed is not drawn again: it would fail again, unheard. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  get showRestartAlert(): boolean {
    const { catchErrors } = this.props;
    return catchErrors === "always" || catchErrors === (isDevBuild() ? "dev" : "prod");
  }

  override componentDidCatch(error: Error, info: ErrorInfo): void {
    logger.error("Uncaught UI error:", error);
    logger.error("Uncaught UI errorInfo:", info);
    errorReporter.captureException(error, { componentStack: info.componentStack });
    if (!this.showRestartAlert) return;
    Alert.alert(translate("app.uncaughtErrorTitle"), "", [
      { text: translate("app.uncaughtErrorAction"), style: "cancel", onPress: restart },
    ]);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
