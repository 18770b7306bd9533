// A tab with a patient's paper closes when the doctor signs out in any tab of the app.
new BroadcastChannel('papers').onmessage = () => window.close();
