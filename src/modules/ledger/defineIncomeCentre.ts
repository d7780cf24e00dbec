import type { ApiReply } from '@/utils/server/contract'
import { numSystemVal } from '@/utils/values/money'
import type { PagedData } from '@/utils/server/usePagedList'
import { defineLedger } from './defineLedger'
import { personOf } from './recordParts'
import type { Action, Drawn, Figure, Gate, LedgerFrame, Listed, Shown } from './types'

interface CentreInfo {
  nickname?: string
  avatar_url?: string
  user_id?: number | string
  level_name?: string
  /** 0 hides the way to the rights of the levels. */
  is_show_share_level?: number
  /** `ApplyState`, when the person isn't admitted. */
  is_apply?: number
  msg?: string
}

/** How far a person has come with their application; any other value only leads back. */
export const ApplyState = { open: 1, waiting: 2, refused: 3 } as const

/** Who hasn't joined is led to the application, with the reason of a refusal. */
export function applyGate({ code, msg, data }: ApiReply<Partial<CentreInfo> | null>): Gate | undefined {
  if (code === 0) return undefined
  const content = msg || data?.msg || '暂时无法进入'
  if (data?.is_apply === ApplyState.open) return { content, confirmText: '去申请', leads: './apply' }
  if (data?.is_apply === ApplyState.refused) {
    return { title: '驳回原因', content, confirmText: '重新申请', leads: './apply' }
  }
  return { content, showCancel: data?.is_apply !== ApplyState.waiting }
}

/** An amount of the centre, in yuan; with a tab it chooses the list. */
export function incomeTile(title: string, amount: string | number | undefined, tab?: number): Figure {
  return { title, value: `${numSystemVal(amount) || 0}元`, tab }
}

type IncomeCentre<Query, Data, Info, Row> = Omit<LedgerFrame<Query, Data, Info>, 'head'> &
  Listed<Query, Data, Row, Info> & {
    tiles(info: Partial<Info>): Figure[]
    /** What stands under the person's name; their level when not given. */
    marks?(info: Partial<Info>): Shown[]
    /** The programme's key on the page of the levels' rights. */
    rights?: string
    buttons?: Action[]
  }

/** The page on which a programme shows a member their standing: tiles that choose the list, and the way in for others. */
export function defineIncomeCentre<
  Query,
  Data extends PagedData<unknown>,
  Info extends CentreInfo,
  Row extends Drawn = Drawn,
>(centre: IncomeCentre<Query, Data, Info, Row>) {
  const { tiles, marks, rights, buttons = [], ...ledger } = centre
  const rightsButton = { name: '权益中心', opens: `/plugins/public/promotion/rights?type=${rights}` }
  return defineLedger<Query, Data, Info, Row>({
    gate: applyGate,
    ...ledger,
    head: (info) => ({
      person: info.nickname ? personOf(info, ...(marks?.(info) ?? [info.level_name])) : undefined,
      buttons: rights && info.is_show_share_level === 1 ? [...buttons, rightsButton] : buttons,
      figures: tiles(info),
    }),
  })
}
