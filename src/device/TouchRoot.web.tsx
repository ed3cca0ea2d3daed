// A browser handles the keyboard itself, and gesture views bring their own root, so neither library loads at start.
export { Fragment as TouchRoot } from 'react'
