import { computed, reactive, ref } from 'vue'
import { totalOf } from '@/modules/cart/cartLines'
import type { PackageGoods, PackageOrder, Pieces } from '../api'

export type ChoiceLine = PackageGoods & Pieces

const numOf = ({ self_pickup_num, cloud_warehouse_num }: Pieces) => self_pickup_num + cloud_warehouse_num

/** What has been chosen for a package, and which lines of it are ticked to be thrown out. */
export function useSelection(goods: () => readonly PackageGoods[]) {
  const counts = reactive(new Map<number, Pieces>())
  const ticked = ref<ReadonlySet<number>>(new Set())

  const lines = computed(() =>
    goods().map((one): ChoiceLine => ({
      ...one,
      ...(counts.get(one.goods_id) ?? { self_pickup_num: 0, cloud_warehouse_num: 0 }),
    })),
  )
  const chosen = computed(() => lines.value.filter((line) => numOf(line) > 0))
  const areAllTicked = computed(
    () => chosen.value.length > 0 && chosen.value.every(({ goods_id }) => ticked.value.has(goods_id)),
  )

  return reactive({
    lines,
    chosen,
    totalSum: computed(() => chosen.value.reduce((sum, line) => sum + numOf(line), 0)),
    totalPrice: computed(() =>
      totalOf(chosen.value.map((line) => ({ price: String(line.price), num: numOf(line) }))),
    ),
    change({ goods_id, self_pickup_num, cloud_warehouse_num }: ChoiceLine) {
      counts.set(goods_id, { self_pickup_num, cloud_warehouse_num })
    },
    isTicked: ({ goods_id }: ChoiceLine) => ticked.value.has(goods_id),
    tick({ goods_id }: ChoiceLine) {
      const others = [...ticked.value].filter((id) => id !== goods_id)
      ticked.value = new Set(ticked.value.has(goods_id) ? others : [...others, goods_id])
    },
    areAllTicked,
    tickAll() {
      ticked.value = new Set(areAllTicked.value ? [] : chosen.value.map(({ goods_id }) => goods_id))
    },
    removeTicked() {
      for (const id of ticked.value) counts.delete(id)
      ticked.value = new Set()
    },
    order: (packageId: number): PackageOrder => ({
      price_difference_gift_package_id: packageId,
      goods_ids: chosen.value.map(({ goods_id, self_pickup_num, cloud_warehouse_num }) => ({
        goods_id,
        self_pickup_num,
        cloud_warehouse_num,
      })),
    }),
  })
}
