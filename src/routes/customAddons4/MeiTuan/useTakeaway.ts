import { handOver, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { meiTuanApi } from './api'

/** The way to the takeaway's own pages, in which the person is logged in already. */
export function useTakeaway() {
  const page = usePage()
  return async () => {
    const { login_url } = await meiTuanApi.login({}, { showLoading: true })
    if (!login_url) return toast('暂无跳转链接')
    // The browser's history would let in whoever uses it next.
    page.redirect('/pages/index/webView', { name: handOver({ url: login_url }), title: '美团外卖' })
  }
}
