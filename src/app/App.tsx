import { AppProvider } from './AppProvider'
import { Routes } from './navigation/Routes'

export const App = () => (
  <AppProvider>
    <Routes />
  </AppProvider>
)
