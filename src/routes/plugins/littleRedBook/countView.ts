import { noteApi } from './api'

/** Somebody looks at the goods of a note, which opens whatever becomes of the count. */
export function countGoodsView({ id }: { id: number }) {
  noteApi
    .handle({ id, type: 'goods_views' }, { showLoading: true })
    .catch((failure: unknown) => console.info('view not counted', failure))
}
