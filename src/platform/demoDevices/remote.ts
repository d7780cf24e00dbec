import { createApp, h } from 'vue'
import type { Choice } from '../choice'
import { choose } from '../choice'
import RemoteButton from './RemoteButton.vue'

type Action = Choice<() => void>

const appliances = new Set<() => Action[]>()
let button: HTMLElement | undefined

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
  if (button?.isConnected) return
  button = document.createElement('div')
  document.querySelector('#app')?.append(button)
  createApp({ render: () => h(RemoteButton, { onClick: press }) }).mount(button)
}
