import { Capacitor, registerPlugin } from '@capacitor/core'
import type { PhoneServices } from './phonePlugin'

export const phoneServices = registerPlugin<PhoneServices>('PhoneServices', {
  web: () => (__IS_DEMO__ ? import('./standIns') : import('./webServices')),
})

/** False in the browser of a real mall's customer, who is offered no payment app, map, account of WeChat or Bluetooth there. */
export const hasPhoneServices = () => Capacitor.isNativePlatform() || __IS_DEMO__
