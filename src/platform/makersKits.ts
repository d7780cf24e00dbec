import { phoneServices } from './phoneServices'
import type { FoundPurifier, WeighedPerson, WeighStatus } from './phoneServices'

/** Links the body-fat scale for one person. `close` ends the link, also one that is still being opened. */
export function openScale(person: WeighedPerson, heard: (status: WeighStatus) => void) {
  let isClosed = false
  // Before the link, else its first statuses would be missed.
  const listening = phoneServices.addListener('BluethStatus', ({ getWeighStatus }) => {
    if (!isClosed) heard(getWeighStatus)
  })
  const opened = listening.then(() => phoneServices.openBloth(person))
  async function close() {
    isClosed = true
    await (await listening).remove()
    await opened.catch(() => {})
    await phoneServices.closeBloth()
  }
  return { opened, close }
}

/** Links a purifier and answers the function that ends the link; `lost` is called when it ends by itself. */
export async function linkPurifier(purifier: FoundPurifier, lost: () => void) {
  let isLinked = false
  const listener = await phoneServices.addListener('purifierDisconnected', () => {
    if (isLinked) lost()
    isLinked = false
  })
  async function unlink() {
    isLinked = false
    await listener.remove()
    await phoneServices.disconnectPurifier()
  }
  try {
    await phoneServices.connectPurifier(purifier)
    isLinked = true
  } catch (error) {
    await listener.remove()
    throw error
  }
  return unlink
}
