import { watch } from 'vue'
import { mallApi } from '@/utils/api'
import { listed } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { menuOf } from './categories'
import type { MenuSource, ToldCategory } from './types'
import { useCategoryMenu, type MenuOptions } from './useCategoryMenu'

const levelBelow = (cate_id: number) => listed<ToldCategory>(mallApi.menu.goodsCate({ cate_id }))

/** The mall's categories where each level is asked for once one opens the category above it, down to the second or third. */
export function useCategoryLevels<Row>(
  goods: MenuSource<Row>['goods'],
  { depth, ...options }: MenuOptions & { depth: 2 | 3 },
) {
  let firsts: ToldCategory[] = []
  const known = new Map<number, ToldCategory[]>()
  const withBelow = (level: ToldCategory[]): ToldCategory[] =>
    level.map((category) => ({ ...category, child: withBelow(known.get(category.id) ?? []) }))

  async function tree() {
    firsts = await levelBelow(0)
    return withBelow(firsts)
  }
  const menu = useCategoryMenu<Row>({ tree, goods }, options)

  /** Without the levels below, the goods of those above them are there all the same. */
  const below = useLoad(
    async () => {
      const opened = menu.path.slice(0, depth - 1).filter((id) => id && !known.has(id))
      await Promise.all(opened.map(async (id) => known.set(id, await levelBelow(id))))
      if (opened.length) menu.categories.data = menuOf(withBelow(firsts))
    },
    { immediate: false },
  )
  watch(() => menu.path, below.load)

  return Object.assign(menu, { below })
}
