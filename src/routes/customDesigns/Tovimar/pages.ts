import { shallowReactive } from 'vue'
import type { PageList } from '@/utils/api/records/page'
import { failureText } from '@/utils/server/failure'

interface Asked {
  page: number
  limit: number
  keyword: string
}

/** A list that is leafed through: "上一页", "第1页/共3页", "下一页". Its place stays while the popup is closed. */
export class Pages<Row> {
  rows: readonly Row[] = []
  page = 1
  page_count = 1
  keyword = ''
  isLoading = false
  /** Why there are no rows; `load` tries again. */
  failure = ''
  private asked = 0

  constructor(
    private readonly ask: (request: Asked) => Promise<PageList<Row>>,
    private readonly limit = 10,
  ) {
    return shallowReactive(this)
  }

  /** From the first page; nothing of an earlier list shows meanwhile. */
  start(keyword = '') {
    Object.assign(this, { keyword, page_count: 1 })
    return this.turnTo(1)
  }

  lastPage() {
    return this.page > 1 ? this.turnTo(this.page - 1) : undefined
  }

  nextPage() {
    return this.page < this.page_count ? this.turnTo(this.page + 1) : undefined
  }

  /** The present page once more. */
  load() {
    return this.turnTo(this.page)
  }

  private async turnTo(page: number) {
    const mine = ++this.asked
    Object.assign(this, { page, rows: [], isLoading: true, failure: '' })
    const { limit, keyword } = this
    try {
      const { list, page_count = 1 } = await this.ask({ page, limit, keyword })
      if (mine === this.asked)
        Object.assign(this, { rows: list, page_count: Math.max(1, Number(page_count)) })
    } catch (error) {
      const text = failureText(error)
      if (text === undefined) console.error(error)
      if (mine === this.asked) this.failure = text ?? '加载失败'
    }
    if (mine === this.asked) this.isLoading = false
  }
}
