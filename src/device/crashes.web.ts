// a browser is for trying the app: its errors stand in its console, and are sent nowhere
export const startCrashReports = () => {}
export const noteScreen = () => {}
export const reportCrash = () => {}
