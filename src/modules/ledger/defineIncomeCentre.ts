import { numSystemVal } from '@/utils/values/money'
import type { PagedData } from '@/utils/server/pagedReply'
import { defineLedger } from './defineLedger'
import { oneself, personOf } from '@/modules/records/recordParts'
import type { LedgerFrame, Listed } from './types'
import type { Action, Drawn, Figure, Shown } from '@/modules/records/types'

interface CentreInfo {
  nickname?: string
  avatar_url?: string
  user_id?: number | string
  level_name?: string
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
    /** The programme's key on the page of the levels' rights; without one no button leads there. */
    rights?: string | ((info: Partial<Info>) => string | undefined)
    buttons?: Action[] | ((info: Partial<Info>) => Action[])
    /** To further pages, with pictures. */
    ways?(info: Partial<Info>): Action[]
  }

/** The page on which a programme shows a member their standing, with tiles that choose the list. */
export function defineIncomeCentre<
  Query,
  Data extends PagedData<unknown>,
  Info extends CentreInfo,
  Row extends Drawn = Drawn,
>(centre: IncomeCentre<Query, Data, Info, Row>) {
  const { tiles, marks, rights, buttons = [], ways, ...ledger } = centre
  return defineLedger<Query, Data, Info, Row>({
    ...ledger,
    head: (info) => {
      const type = typeof rights === 'function' ? rights(info) : rights
      const words = marks?.(info) ?? [info.level_name]
      return {
        // The level is the programme's, also of members without a name: never the one they have in the mall.
        person: info.nickname ? personOf(info, ...words) : oneself(...words),
        buttons: [
          ...(typeof buttons === 'function' ? buttons(info) : buttons),
          ...(type ? [{ name: '权益中心', opens: `/plugins/public/promotion/rights?type=${type}` }] : []),
        ],
        figures: tiles(info),
        fourInRow: true,
        tiles: ways?.(info),
      }
    },
  })
}
