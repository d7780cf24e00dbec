import { phoneServices } from './phoneServices'
import type { ShareParameters } from './phoneServices'

export type { ShareParameters }

/** Hands something to a chat app; answers whether it was sent. */
export async function share(parameters: ShareParameters) {
  return (await phoneServices.share(parameters)).shared
}
