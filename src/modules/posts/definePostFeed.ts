import { defineComponent, h, type VNode } from 'vue'
import type { PagedData, PageRequest } from '@/utils/server/pagedReply'
import PostFeedPage from './PostFeedPage.vue'

export interface PostCategory {
  id: number
  name: string
}

/** What the person wants to see; 0 is all categories. */
export interface Asked extends PageRequest {
  category: number
  /** Nothing unless the chosen category may have a second level. */
  subcategory?: number
  keyword: string
}

type RowOf<Data> = Data extends PagedData<infer Row> ? Row : never
type Told<Value, Info> = Value | ((info: Partial<Info>) => Value)

/** The button over the feed: a round plus unless it has words. */
export interface PublishButton {
  text?: string
  press(): Promise<unknown>
}

interface OneByOne<Post, Info> {
  row(post: Post, info: Info): VNode
  rows?: undefined
}
interface Together<Post, Info> {
  /** Posts that are drawn together, as in columns. */
  rows(posts: Post[], info: Info): VNode
  row?: undefined
}

interface Feed<Data, Info> {
  title: Told<string, Info>
  /** The feed's settings and categories; without it there are none. */
  info?(): Promise<Info>
  /** "全部" comes before them. */
  categories?(info: Info): readonly PostCategory[] | undefined
  /** Those below a category. */
  subcategories?(category: number): Promise<readonly PostCategory[] | undefined>
  /** Five categories in a row, as many rows as it takes. */
  spreads?(info: Info): boolean
  /** The hint of the search field; with `opens` it leads to a search page. */
  search?: Told<string | { hint: string; opens: string } | undefined, Info>
  /** Beside categories and search the person's own picture leads to what they have published. */
  ownPage?: string
  list(asked: Asked): Promise<Data>
  /** Whose changes the list follows: `notes`. */
  posts?: { keep(list: never): void }
  /** Between categories and posts: banners, who has shared the page. */
  panel?(info: Info): VNode | undefined
  publish?: Told<PublishButton | false | undefined, Info>
  /** The mall's own tabs stand below. */
  hasMallTabs?(info: Info): boolean
  /** "show": the list begins anew each time the page shows. */
  reload?: 'show'
  /** Tells a refusal of the list in a way of the page's own. */
  refused?(message: string): unknown
  emptyText?: string
}

export type PostFeed<Data, Info> = Feed<Data, Info> &
  (OneByOne<RowOf<Data>, Info> | Together<RowOf<Data>, Info>)

export type AnyPostFeed = PostFeed<PagedData<{ id: number }>, object>

/** What people publish, newest first, by category or search, with the way to publish something oneself. */
export function definePostFeed<Data extends PagedData<{ id: number }>, Info extends object = object>(
  feed: PostFeed<Data, Info>,
) {
  const checked = feed as PostFeed<never, never> as AnyPostFeed
  return defineComponent({ name: 'PostFeedPage', render: () => h(PostFeedPage, { feed: checked }) })
}
