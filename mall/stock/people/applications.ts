import { ApplyStep } from '@/utils/api/records/recruitment'
import { refuse, slice, type Mall } from '../../engine'
import { demoPeople } from './people'

interface Applied<Form, Opened> {
  form: Form
  at: number
  refusedFor?: string
  opened?: Opened
}

const reviewMs = 60_000

/** Who wants to open something of their own. The mall says yes after a minute, unless it has said no. */
export class Applications<Form extends { id: number }, Opened = true> {
  private readonly all = new Map<number, Applied<Form, Opened>>()

  constructor(
    private readonly open: (form: Form, ownerId: number) => Opened,
    private readonly mall: Mall,
  ) {}

  of(userId: number) {
    const applied = this.all.get(userId)
    if (!applied) return { step: ApplyStep.none }
    const { form, at, refusedFor } = applied
    if (refusedFor) return { step: ApplyStep.refused, form, refusedFor }
    if (!applied.opened && this.mall.now() - at < reviewMs) return { step: ApplyStep.underReview }
    applied.opened ??= this.open(form, userId)
    return { step: ApplyStep.approved, opened: applied.opened }
  }

  /** All that has been opened so far. */
  get opened() {
    return [...this.all.keys()].flatMap((userId) => this.of(userId).opened ?? [])
  }

  apply(userId: number, form: Form) {
    const { step } = this.of(userId)
    if (step !== ApplyStep.none && step !== ApplyStep.refused) refuse('您已提交过申请')
    this.all.set(userId, {
      form: { ...form, id: form.id || this.mall.nextId() },
      at: this.mall.now(),
    })
  }

  /** Without the minute. */
  approve(userId: number) {
    const applied = this.all.get(userId)
    if (applied) applied.opened = this.open(applied.form, userId)
  }

  refuse(userId: number, refusedFor: string) {
    const applied = this.all.get(userId)
    if (applied) applied.refusedFor = refusedFor
  }
}

/** The same for owners who log in with their mobile; the promoter has been refused, and the newcomer taken in. */
export function answeredApplications<Form extends { id: number; shop_mobile: string }>(
  earlier: Form,
  refusedFor: string,
) {
  return slice((mall) => {
    const all = new Applications(({ shop_mobile }: Form) => ({ account: shop_mobile }), mall)
    const { promoter, newcomer } = demoPeople
    all.apply(promoter.user_id, earlier)
    all.refuse(promoter.user_id, refusedFor)
    all.apply(newcomer.user_id, { ...earlier, shop_mobile: newcomer.mobile })
    all.approve(newcomer.user_id)
    return all
  })
}
