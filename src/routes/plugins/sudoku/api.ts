import type { CreatedOrder, OrderPreview, SubmitRequest } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const SudokuPrizeType = { score: 1, balance: 2, coupon: 3, goods: 4, none: 5 } as const

/** One cell of the grid, which a draw ends on. */
export interface SudokuPrize {
  id: number
  type: number
  name: string
  pic_url?: string
}

export interface SudokuHome {
  /** Draws that the person has left. */
  count: number
  /** Clockwise from the upper left corner. */
  list: SudokuPrize[]
  /** 1: everybody sees the latest winners. */
  is_show: number
  setting: {
    bg_color?: string
    bg_url?: string
    /** HTML. */
    rule_explain?: string
  } | null
}

export interface SudokuWinner {
  id: number
  user?: { avatar_url?: string; nickname?: string } | null
  prize_name: string
  created_at: number | string
}

export interface SudokuWinning {
  id: number
  type: number
  name?: string
  /** How much of it, where it isn't a goods. */
  num?: Amount
  goods?: { price: Amount } | null
  /** 0: a goods that hasn't been asked for yet. */
  status: number
  /** The order by which it is sent. */
  order_id?: number
  created_at: number | string
}

export const sudokuApi = coreApi('sudoku/v1', {
  home: get<{}, SudokuHome>('default/index'),
  draw: post<{}, SudokuPrize>('default/draw'),
  winners: get<PageQuery, PageList<SudokuWinner>>('default/winners'),
  winnings: get<PageQuery, PageList<SudokuWinning>>('default/winnings', { texts: ['num'] }),
  /** What a goods prize costs on its way to the winner, whom `data` names by `prize_id` and `address_id`. */
  preview: post<SubmitRequest, OrderPreview>('order/preview'),
  exchange: post<SubmitRequest, CreatedOrder>('order/create'),
})
