/*
 * Tells that the purchase succeeded; its one button, also marked as the way back, returns to the
 * CloudStock index.
 */
import { defineResult } from '@/modules/result/defineResult'
import { returnTo } from '@/platform/pages'

export default defineResult({
  title: '',
  result: () => ({
    look: 'done',
    picture: 'status/success.png',
    title: '购买成功',
    buttons: [{ name: '返回', run: () => returnTo('/plugins/CloudStock/index'), isWayBack: true }],
  }),
})
