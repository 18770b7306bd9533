// Nothing can be dragged into a phone's app.
export {};
