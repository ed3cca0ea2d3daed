/*
 * Puts the providers and routes inside a boundary that draws a retry screen when they throw.
 */
import { useEffect } from 'react'
import { dialogs } from '@/base/dialogStack'
import { Boundary } from '@/ui/controls/Boundary'
import { TryAgain } from '@/ui/lists/TryAgain'
import { AppProvider } from './AppProvider'
import { Routes } from './navigation/Routes'
import { checkUpdateNeeded } from './update'

function failed(again: () => void) {
  function startAgain() {
    // The dialogs are closed because one of them may have thrown the error.
    dialogs.set([])
    again()
  }
  // This is drawn in place of `AppProvider`, so nothing in it can rely on the store's `Provider`
  // or the dialog stack.
  return <TryAgain style={{ flex: 1, justifyContent: 'center' }} load={{ reload: startAgain }} />
}

export function App() {
  // The check sits outside the boundary, so trying again after an error doesn't repeat it.
  useEffect(() => void checkUpdateNeeded(), [])
  return (
    <Boundary instead={failed}>
      <AppProvider>
        <Routes />
      </AppProvider>
    </Boundary>
  )
}
