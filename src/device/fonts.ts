// on a phone the fonts are built into the app
export {}
