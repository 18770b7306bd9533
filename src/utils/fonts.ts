// Phones carry the typeface inside the app, see `expo-font` in app.json.
export {};
