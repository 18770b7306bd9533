/** Shows a PDF document within the app. The navigator, which knows the screens, tells how. */
export const documentViewer = { open: (_url: string, _patient?: string) => {} };
