// A tab with a patient's picture closes when the doctor signs out in any tab of the app.
new BroadcastChannel('papers').onmessage = () => window.close();
