import { Component, type ReactNode } from 'react'
import { reportCrash } from '@/device/crashes'

type Props = {
  children: ReactNode
  instead(again: () => void): ReactNode
  /** Children that have failed are mounted again when this value changes. */
  retryOn?: unknown
}
type State = { hasFailed: boolean; retryOn?: unknown }

/** When a child throws while rendering, the error is reported and everything outside the boundary keeps working. */
export class Boundary extends Component<Props, State> {
  state: State = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  static getDerivedStateFromProps = ({ retryOn }: Props, state: State) =>
    retryOn === state.retryOn ? null : { hasFailed: false, retryOn }

  componentDidCatch(error: unknown) {
    reportCrash(error)
  }

  render() {
    const { children, instead } = this.props
    return this.state.hasFailed ? instead(() => this.setState({ hasFailed: false })) : children
  }
}
