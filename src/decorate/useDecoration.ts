import { inject, type InjectionKey } from 'vue'
import type { DiyBlock } from './types'

/** What a block may ask of the decorated page that it stands on. */
export interface Decoration {
  /** The page's number; forms send it along. */
  pageId(): number | undefined
  /** The last block goes on loading when the page's end is reached. */
  isLast(block: Pick<DiyBlock, 'funcListItem'>): boolean
  /** What blocks add to the address of the shared page. */
  shareQuery: Record<string, string | number>
}

export const decorationKey: InjectionKey<Decoration> = Symbol('decoration')

/** Blocks that ordinary pages place on their own stand on no decorated page. */
export function useDecoration(): Decoration {
  return inject(decorationKey, () => ({ pageId: () => undefined, isLast: () => false, shareQuery: {} }), true)
}
