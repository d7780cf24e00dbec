import type { ApiReply } from '@/utils/contract'
import { numSystemVal } from '@/utils/util'
import type { PagedData } from '@/utils/usePagedList'
import { defineLedger } from './defineLedger'
import type { Action, Figure, Gate, Ledger, Person } from './types'

/** How far a person has come with their application; any other value only leads back. */
export const ApplyState = { open: 1, refused: 3 } as const

interface CentreInfo {
  nickname?: string
  avatar_url?: string
  level_name?: string
  is_apply?: number
  msg?: string
}

/** Who hasn't joined is led to the application, with the reason of a refusal. */
function applyGate({ code, msg, data }: ApiReply<CentreInfo | null>): Gate | undefined {
  if (code === 0) return undefined
  const state = data?.is_apply
  const content = msg || data?.msg || '暂时无法进入'
  if (state === ApplyState.open) return { content, confirmText: '去申请', leads: './apply' }
  if (state === ApplyState.refused) return { title: '驳回原因', content, confirmText: '重新申请', leads: './apply' }
  return { content, showCancel: state !== 2 }
}

/** A tile of the centre: an amount in yuan; with a tab it chooses the list. */
export function incomeTile(title: string, amount: string | number | undefined, tab?: number): Figure {
  return { title, value: `${numSystemVal(amount ?? 0) || 0}元`, tab }
}

interface IncomeCentre<Query, Data, Info extends object> extends Omit<Ledger<Query, Data, Info>, 'head' | 'gate'> {
  tiles(info: Partial<Info>): Figure[]
  /** Buttons beside the person, such as the way to their rights. */
  buttons?(info: Partial<Info>): Action[]
  /** What stands under the person's name; the level when not given. */
  marks?(info: Partial<Info>): Person['marks']
  gate?: Ledger<Query, Data, Info>['gate'] | null
}

/** The page on which a programme shows a member their standing: tiles that choose the list, and the way in for others. */
export function defineIncomeCentre<Query, Data extends PagedData<unknown>, Info extends CentreInfo>({
  tiles,
  buttons,
  marks,
  gate = applyGate,
  ...ledger
}: IncomeCentre<Query, Data, Info>) {
  return defineLedger<Query, Data, Info>({
    ...ledger,
    gate: gate ?? undefined,
    head: ({ info }) => ({
      look: 'card',
      person: {
        nickname: info.nickname ?? '',
        avatar_url: info.avatar_url,
        marks: marks?.(info) ?? [info.level_name],
      },
      buttons: buttons?.(info),
      figures: tiles(info),
    }),
  })
}
