import NetInfo from '@react-native-community/netinfo'

/** Calls back whenever the network is known to have come or gone. */
export const watchReachability = (tell: (isReachable: boolean) => void) =>
  NetInfo.addEventListener(({ isInternetReachable }) => {
    if (isInternetReachable !== null) tell(isInternetReachable)
  })

export const isReachable = async () => !!(await NetInfo.fetch()).isInternetReachable
