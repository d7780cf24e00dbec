import { refusalText } from '@/utils/server/failure'
import { ChatFailure } from '../service'

/** The data of the package's replies; its refusals come as a `ChatFailure`. */
export async function ask<Data>(call: Promise<{ data: Data }>): Promise<Data> {
  try {
    return (await call).data
  } catch (failure) {
    const code = failure instanceof Object && 'code' in failure ? Number(failure.code) : 0
    throw new ChatFailure(code, refusalText)
  }
}
