import { Capacitor } from '@capacitor/core'
import { openBrowser, openOnPhone } from './browser'
import { choose } from './choice'
import { copyText } from './clipboard'
import { hasPhoneServices, phoneServices } from './phoneServices'
import type { Place } from './phonePlugin'
import type { Position } from './position'
import { toast } from './toast'

export type { Place }

// The middle of the capital, where the mall's lists begin too while nothing is known.
const defaultPosition: Position = { latitude: 39.90974, longitude: 116.397827 }

/** Lets the person pick a place on the map; nothing when they came back without one. */
export async function choosePlace(around: Position = defaultPosition) {
  try {
    return (await phoneServices.choosePlace(around)).place
  } catch (cause) {
    throw Object.assign(new Error('no map', { cause }), { msg: '地图打开失败，请稍后重试' })
  }
}

/** Where an address lies; nothing when the map doesn't know it. */
export async function findAddress(address: string) {
  return hasPhoneServices() ? (await phoneServices.findAddress({ address })).position : undefined
}

/** As the mall tells of it. */
type ToldPlace = { [Field in keyof Place]?: Place[Field] | string }

/** Shows a place and leads to it with the phone's map. Where it isn't told, its address is copied, for any map. */
export async function showPlace({ name = '', address = '', ...told }: ToldPlace) {
  const [latitude, longitude] = [Number(told.latitude), Number(told.longitude)]
  if (!latitude || !longitude) return void (await copyText(address || name, '地址已复制'))
  const action = await choose(
    [
      { text: '打开地图', value: 'open' },
      { text: '复制地址', value: 'copy' },
    ],
    { title: name, description: address },
  )
  if (action === 'copy') await copyText(address || name)
  if (action !== 'open') return
  const point = `${latitude},${longitude}`
  const label = encodeURIComponent(name)
  if (Capacitor.getPlatform() !== 'android') openBrowser(`https://maps.apple.com/?ll=${point}&q=${label}`)
  else if (!(await openOnPhone(`geo:${point}?q=${point}(${label})`))) toast('手机未安装地图应用')
}
