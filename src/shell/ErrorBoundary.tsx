/*
 * Catches errors thrown while its children render and puts the service error page in their place.
 * React first derives the error state, which also notes whether a code chunk was missing, and then
 * reports the crash to componentDidCatch for logging. The page's recovery button calls back into
 * this class, which loads the client anew or renders the children again.
 */
import { Component, type ErrorInfo, type ReactNode } from "react";
import { dropSuspects } from "../core/crashRecovery";
import { MissingChunkError } from "../core/orReload";
import { IS_NATIVE_PLATFORM } from "../settings";
import { ServiceErrorPage } from "./pages/ServiceErrorPage";

interface ErrorBoundaryState {
  hasError: boolean;
  /** A chunk that failed once fails until the page loads anew. */
  needsReload: boolean;
  crashCount: number;
}

/** Stands around everything: an error in rendering gives the maintenance screen, never a blank page. */
export class ErrorBoundary extends Component<{ children: ReactNode }, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { hasError: false, needsReload: false, crashCount: 0 };

  static getDerivedStateFromError(error: unknown): Partial<ErrorBoundaryState> {
    return { hasError: true, needsReload: error instanceof MissingChunkError };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    this.setState(({ crashCount }) => ({ crashCount: crashCount + 1 }));
    const { message, stack } = error;
    const tag = IS_NATIVE_PLATFORM ? "[NativeErrorBoundary]" : "ErrorBoundary caught an error:";
    console.error(tag, { message, stack, componentStack });
  }

  /**
   * An arrow function in a field keeps `this` when the error page calls it.
   */
  private readonly recover = () => {
    if (IS_NATIVE_PLATFORM) window.location.assign("/");
    else if (this.state.needsReload) window.location.reload();
    else {
      // The suspects go before hasError is cleared: the children render again right after, and
      // would meet the same data and crash again.
      dropSuspects();
      this.setState({ hasError: false, crashCount: 0 });
    }
  };

  override render() {
    if (!this.state.hasError) return this.props.children;
    return <ServiceErrorPage onRecover={this.recover} showRestartMessage={this.state.crashCount > 2} />;
  }
}
