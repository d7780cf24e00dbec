import { refuse, slice } from '../../engine'
import { SeededRandom } from '../../engine/random'

/** The last code that was sent to each mobile; a code serves once. */
export class SmsCodes {
  private readonly random = new SeededRandom(20_270_101)
  private readonly sent = new Map<string, string>()

  send(mobile: string) {
    const code = String(this.random.between(0, 999_999)).padStart(6, '0')
    this.sent.set(mobile, code)
    return code
  }

  /** Refuses any code but the last one of this mobile. */
  use(mobile: string, code: unknown) {
    if (!code || this.sent.get(mobile) !== String(code)) refuse('验证码错误')
    this.sent.delete(mobile)
  }
}

export const smsCodes = slice(() => new SmsCodes())
