import NetInfo from '@react-native-community/netinfo'

/** Tells each time the network is known to come or go. */
export const watchReachability = (tell: (isReachable: boolean) => void) =>
  NetInfo.addEventListener(({ isInternetReachable }) => {
    if (isInternetReachable !== null) tell(isInternetReachable)
  })

export const isReachable = async () => !!(await NetInfo.fetch()).isInternetReachable
