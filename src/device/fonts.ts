// On a phone the fonts are built into the app, so there is nothing to load.
export {}
