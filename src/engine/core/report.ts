/** Where errors thrown by game code end; the frame goes on without the callback that threw. */
type ErrorSink = (error: unknown) => void;

const toConsole: ErrorSink = (error) => console.error(error);
let sink = toConsole;

/** Sends later errors to another place: a test makes them fail, the page shows a message. */
export function setErrorSink(next: ErrorSink | null): void {
  sink = next ?? toConsole;
}

/** Reports an error without stopping the caller. */
export function reportError(error: unknown): void {
  sink(error);
}
