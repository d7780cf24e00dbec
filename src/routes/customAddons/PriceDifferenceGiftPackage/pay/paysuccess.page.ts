import { defineResult } from '@/modules/result/defineResult'
import { backBy, pageStack, redirectTo } from '@/platform/pages'

const home = '/plugins/CloudStock/index'

/** Who came from the home goes back to it; all others are led there. */
function goHome() {
  const above = [...pageStack().open].reverse().findIndex(({ address }) => address.route === home)
  if (above > 0) backBy(above)
  else redirectTo(home)
}

export default defineResult({
  title: '',
  result: () => ({
    look: 'done',
    picture: 'status/success.png',
    title: '购买成功',
    buttons: [{ name: '返回', run: goHome }],
  }),
})
