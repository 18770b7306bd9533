// Runs in a tab with a patient's paper, which closes when the doctor signs out in any tab of the app.
const papers = new BroadcastChannel('papers');
papers.onmessage = () => window.close();
