import { createApp, h, shallowReactive } from 'vue'
import { type Choice, choose } from '../choice'
import { pageStack } from '../pages'
import RemoteButton from './RemoteButton.vue'

type Action = Choice<() => void>

const appliances = new Set<() => Action[]>()
let button: HTMLElement | undefined

/** Elsewhere it would only cover what a page shows. */
const addonsWithDevices = shallowReactive(new Set<string>())
const addonInFront = () => pageStack().top?.address.route.split('/', 3).join('/') ?? ''

async function press() {
  const act = await choose(
    [...appliances].flatMap((actions) => actions()),
    { title: '演示设备', description: '浏览器中没有真实设备，请在这里操作它们' },
  )
  act?.()
}

/** Gives who tries the demo mall a button at the screen's edge, by which they do what one does with a device at hand. */
export function giveRemote(actions: () => Action[]) {
  appliances.add(actions)
  addonsWithDevices.add(addonInFront())
  if (button?.isConnected) return
  button = document.createElement('div')
  document.querySelector('#app')?.append(button)
  createApp({
    render: () => addonsWithDevices.has(addonInFront()) && h(RemoteButton, { onClick: press }),
  }).mount(button)
}
