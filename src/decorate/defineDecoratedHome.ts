import { defineComponent, h, type Component } from 'vue'
import type FloatingButtons from '@/components/FloatingButtons.vue'
import type { DiyPage } from '@/utils/api/records/decoration'
import DecoratedHome from './DecoratedHome.vue'
import type { Blocks } from './registry'

type PropsOf<Block> = Block extends abstract new (...values: never) => { $props: infer Props } ? Props : never

export interface HomeOptions {
  /** Until the mall gives the page one. */
  title?: string
  load(): Promise<DiyPage>
  /** The blocks that the page shows, by type, with what they are told beside the mall's settings. */
  blocks: { [Type in keyof Blocks]?: Partial<Omit<PropsOf<Blocks[Type]>, 'activeItem'>> }
  /** Blocks that only this page has. */
  ownBlocks?: Record<string, Component>
  /** Blocks show to the member levels that the mall has chosen; to all unless given. */
  isLeveled?: true
  /** The page follows no place, so its bar offers none. */
  isPlaceless?: true
  /** Stands below the blocks: a list that grows. */
  below?: Component
  /** Ways to the add-on's other pages, over the page's lower edge. */
  buttons?: InstanceType<typeof FloatingButtons>['$props']['buttons']
  /** Says that the mall has never decorated the page, which then closes. Without it the page stays, without blocks. */
  undecorated?: string
}

/** The home of an add-on, which the mall decorates like its own. */
export function defineDecoratedHome(home: HomeOptions) {
  return defineComponent({ name: 'DecoratedHome', render: () => h(DecoratedHome, { home }) })
}
