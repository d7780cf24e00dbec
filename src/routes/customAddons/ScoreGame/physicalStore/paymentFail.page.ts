/*
 * Tells that a payment failed and offers one way back, chosen by the `backurl` query.
 */
import { defineResult } from '@/modules/result/defineResult'
import { navBack, returnTo } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'

/**
 * `backurl` is a key of this table, not an address: a listed name returns to its page, while one
 * that isn't found goes back a single page.
 */
const backPages: Record<string, string> = {
  consumerCardRecharge: '/customAddons/ScoreGame/consumerCardRecharge',
}

/** The page with what was chosen there still lies below. */
const leave = (target?: string) => (target ? returnTo(target) : navBack())

export default withQuery({ backurl: '' }, ({ backurl }) =>
  defineResult({
    title: '支付失败',
    result: () => ({
      look: 'failed',
      picture: 'status/fail.png',
      title: '支付失败',
      text: '您的付款没有成功，请返回后重试',
      buttons: [{ name: '返回', run: () => leave(backPages[backurl]) }],
    }),
  }),
)
