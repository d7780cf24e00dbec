import { reactive, ref } from 'vue'
import type { PickedLine } from '@/utils/api/records/quickPay'
import { useLoad } from '@/utils/server/useLoad'
import type { QuickPayShelf } from './defineQuickPay'

/** The goods that go with an amount, as long as the shop sells them. */
export function usePickedGoods({ picked }: QuickPayShelf) {
  const lines = ref<PickedLine[]>([])
  const goods = useLoad(
    async () => {
      const asked = lines.value
      if (!asked.length) return []
      const found = await picked(asked)
      // What was picked meanwhile wasn't asked about.
      lines.value = lines.value.filter(
        (line) => !asked.includes(line) || found.some(({ goods_id }) => goods_id === line.goods_id),
      )
      return found
    },
    { immediate: false },
  )

  function without(attrId: number) {
    return lines.value.filter(({ attr_id }) => attr_id !== attrId)
  }
  return reactive({
    lines,
    goods,
    countOf: (attrId: number) => lines.value.find(({ attr_id }) => attr_id === attrId)?.num ?? 0,
    /** Picked once more it comes in the new number. */
    add(line: PickedLine) {
      lines.value = [...without(line.attr_id), line]
      return goods.load()
    },
    remove(attrId: number) {
      lines.value = without(attrId)
      return goods.load()
    },
  })
}

export type PickedGoods = ReturnType<typeof usePickedGoods>
