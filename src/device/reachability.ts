import NetInfo from '@react-native-community/netinfo'

/** Calls back whenever the network is known to have come or gone. */
export const watchReachability = (tell: (isReachable: boolean) => void) =>
  NetInfo.addEventListener(({ type, isInternetReachable }) => {
    // Until the phone has looked at its network, it calls the type unknown and the internet unreachable.
    const isKnown = isInternetReachable || type !== 'unknown'
    if (isKnown && isInternetReachable !== null) tell(isInternetReachable)
  })

/** `fetch` would only repeat the last event. */
export const isReachable = async () => !!(await NetInfo.refresh()).isInternetReachable
