import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { askModal } from '@/platform/modal'
import { familyCardApi } from '../api'
import FamilyCard from '../FamilyCard.vue'

async function recycle(id: number) {
  if (!(await askModal({ content: '确定回收这张亲友卡吗？回收后，对方将无法使用' }))) return undefined
  await familyCardApi.recycle({ id }, { showDone: true })
  return 'changed'
}

export default defineLedger({
  title: '亲友卡',
  list: familyCardApi.familyCards,
  row: (card) =>
    h(FamilyCard, {
      card,
      actions: [
        { name: '使用记录', opens: `../usage_list/usage_list?id=${card.id}` },
        ...(!card.is_recycle ? [{ name: '回收亲友卡', run: () => recycle(card.id) }] : []),
      ],
    }),
  emptyText: '暂无亲友卡',
})
