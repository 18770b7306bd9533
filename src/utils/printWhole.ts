// A phone prints nothing of the app.
export {};
