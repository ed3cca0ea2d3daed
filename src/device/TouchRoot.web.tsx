// a browser minds its keyboard itself, and what uses gestures brings its own root: neither weighs on the start
export { Fragment as TouchRoot } from 'react'
