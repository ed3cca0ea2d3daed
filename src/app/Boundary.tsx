import { Component, type ReactNode } from 'react'
import { reportCrash } from '@/device/crashes'

type Props = { children: ReactNode; instead(again: () => void): ReactNode }

/** What throws while it is drawn is reported, and takes nothing else with it. */
export class Boundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown) {
    reportCrash(error)
  }

  render() {
    const { children, instead } = this.props
    return this.state.hasFailed ? instead(() => this.setState({ hasFailed: false })) : children
  }
}
