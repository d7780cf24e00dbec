import { phoneServices } from './phoneServices'
import type { PayOutcome } from './phonePlugin'

export type { PayOutcome }

/** Hands the server's payment parameters to the payment app. What it reports isn't proof: the server has the last word. */
export async function payByPhone(parameters: unknown, payType: string): Promise<PayOutcome> {
  try {
    return (await phoneServices.pay({ payType, parameters })).outcome
  } catch (error) {
    console.error('the payment app failed', error)
    return 'unknown'
  }
}
