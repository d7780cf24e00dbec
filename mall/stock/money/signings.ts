/*
 * Keeps the bank accounts people sign for payouts, in memory and newest first. A signing starts
 * unsigned in begin; signingAddress then leads to a page whose button posts the signing's id to
 * the tell address, and finish marks that signing as signed. Each user has at most one unsigned
 * signing, because begin drops the earlier one.
 */
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { outsidePage } from '../outsidePages'
import { demoPeople } from '../people/people'

export interface Signer {
  name: string
  mobile: string
  id_card: string
  bank_card: string
}

export interface Signing extends Signer {
  id: number
  userId: number
  /** False until the person has been on the platform's page. */
  isSigned: boolean
  isDefault: boolean
}

/** The accounts that people have signed with an outside platform, or have begun to. */
export class Signings {
  private all: Signing[] = []

  constructor(private readonly mall: Mall) {}

  of(userId: number) {
    return this.all.filter((signing) => signing.userId === userId && signing.isSigned)
  }

  waiting(userId: number) {
    return this.all.find((signing) => signing.userId === userId && !signing.isSigned)
  }

  /**
   * Compares as text, so an id of '7' from a query finds the signing with id 7. All fields given
   * must match, and an empty object matches the newest signing.
   */
  find(wanted: Partial<Signing>) {
    return this.all.find((signing) =>
      Object.entries(wanted).every(([field, value]) => String(Reflect.get(signing, field)) === String(value)),
    )
  }

  begin(userId: number, signer: Signer) {
    // The list is replaced only after filter is done, so waiting finds the same signing on each
    // pass.
    this.all = this.all.filter((signing) => signing !== this.waiting(userId))
    const signing = { ...signer, id: this.mall.nextId(), userId, isSigned: false, isDefault: false }
    this.all.unshift(signing)
    return signing
  }

  finish(id: number) {
    const signing = this.find({ id }) ?? refuse('签约不存在')
    signing.isSigned = true
    // Counts after isSigned is set, so a first signing sees 1, itself, and becomes the default; a
    // second sees 2 and doesn't.
    signing.isDefault = this.of(signing.userId).length === 1
  }

  makeDefault(userId: number, id: number) {
    // Checked before the loop, or an unknown or unsigned id would clear the default and set none.
    if (!this.of(userId).some((signing) => signing.id === id)) refuse('请先完成签约')
    for (const signing of this.of(userId)) signing.isDefault = signing.id === id
  }
}

/** A platform of its own, with which the shopper has signed once. */
export function signingPlatform() {
  return slice((mall) => {
    const signings = new Signings(mall)
    const { user_id, mobile } = demoPeople.shopper
    const known = { name: '林小满', mobile, id_card: '330106199205140028', bank_card: '6222021202041234567' }
    signings.finish(signings.begin(user_id, known).id)
    return signings
  })
}

const openPlatform = outsidePage(
  'signing',
  '电子签约',
  `<h3>灵活用工服务协议</h3>
<p>签署后，佣金将打入您的账户。</p>
<button>同意并签署</button>
<script>
  const asked = new URLSearchParams(location.search)
  document.querySelector('button').onclick = async ({ target }) => {
    await fetch(asked.get('tell'), { method: 'POST' })
    // The mall's web pages lie on this very server.
    const back = new URL(asked.get('back') || 'about:blank')
    if (back.hash) location.href = '/' + back.hash
    else target.replaceWith('签署完成，请返回商城')
  }
</script>`,
)

/** The platform's page, which tells the mall of the signature and leads back. */
export const signingAddress = (visit: Visit, tell: { url: string }, { id }: Signing, back = '') =>
  openPlatform(visit, { tell: `${tell.url}?id=${id}`, back })
