import type { ConnectionStatus } from '@capacitor/network'

export type NetworkType = 'wifi' | '5g' | '4g' | '3g' | '2g' | 'none' | 'unknown'

export interface NetworkStatus {
  isConnected: boolean
  networkType: NetworkType
}

/** The phone only says "cellular"; how fast it is only some phones tell, and without a word it counts as 4G. */
function cellularType(): NetworkType {
  const { connection } = navigator as Navigator & { connection?: { effectiveType?: string } }
  if (connection?.effectiveType === '3g') return '3g'
  return connection?.effectiveType?.endsWith('2g') ? '2g' : '4g'
}

function read({ connected, connectionType }: ConnectionStatus): NetworkStatus {
  return {
    isConnected: connected,
    networkType: connectionType === 'cellular' ? cellularType() : connectionType,
  }
}

export async function getNetworkType(): Promise<NetworkType> {
  const { Network } = await import('@capacitor/network')
  return read(await Network.getStatus()).networkType
}

/** Returns the function that stops listening. */
export function onNetworkChange(listener: (status: NetworkStatus) => void) {
  let listening = true
  const handle = import('@capacitor/network').then(({ Network }) =>
    Network.addListener('networkStatusChange', (status) => {
      if (listening) listener(read(status))
    }),
  )
  return () => {
    listening = false
    void handle.then(({ remove }) => remove())
  }
}

/** Whether the web server answers from which the app came: a file that is missing then has gone with a new release. */
export const isServerThere = () =>
  fetch(location.href, { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  )
