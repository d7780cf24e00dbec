import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { reportFailure } from '@/utils/server/failure'

/**
 * For calls without which a page can't open: as long as one fails, the person is asked whether to try again, else the
 * page closes. One question stands for all calls. Once there, content is loaded anew without questions.
 */
export function useOpening() {
  const page = usePage()
  let question: Promise<boolean> | undefined

  return function needed<Data>(call: () => Promise<Data>) {
    let isThere = false
    return async function load(): Promise<Data> {
      try {
        const data = await call()
        isThere = true
        return data
      } catch (failure) {
        if (isThere || page.isLeaving()) throw failure
        reportFailure(failure)
        question ??= askModal({ content: '页面加载失败，是否重新加载？' }).finally(
          () => (question = undefined),
        )
        if (await question) return load()
        page.back()
        throw failure
      }
    }
  }
}
