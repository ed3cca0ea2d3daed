// The browser build is only for trying the app, so its errors stay in the console.
export const startCrashReports = () => {}
export const noteScreen = () => {}
export const reportCrash = () => {}
