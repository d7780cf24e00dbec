import type { BleClientInterface } from '@capacitor-community/bluetooth-le'

/** What is used of the phone's radio: the plugin's client in the phone app, nearby devices of its own in the demo mall. */
export type Radio = Pick<
  BleClientInterface,
  | 'initialize'
  | 'isEnabled'
  | 'isLocationEnabled'
  | 'startEnabledNotifications'
  | 'requestLEScan'
  | 'stopLEScan'
  | 'getDevices'
  | 'connect'
  | 'disconnect'
  | 'getServices'
  | 'startNotifications'
  | 'write'
  | 'writeWithoutResponse'
>
