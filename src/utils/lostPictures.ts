// A phone has the app's pictures with the app.
export {};
