import { hasInjectionContext, inject } from 'vue'
import { pageKey, pageStack, type Address } from '@/platform/pages'
import { storedText } from '@/platform/storage'
import { isInstallAddons } from '@/utils/mall/addons'
import { mallApi } from '@/utils/api'
import { NoReply } from '@/utils/server/transport'
import type { SceneReply } from '@/utils/api/records/poster'
import { safeParseJSON } from '@/utils/values/data'
import { keepInviter } from '@/store/inviter'

/** What a scanned poster or code stands for. A number that it doesn't hold is 0. */
export interface SceneRecord {
  item_id: number
  /** The inviter. */
  pid: number
  share_user_id: number
  marketing_type: string
  source: number
  activity_id: number
  id: number
  coupon_id: number
  coupon_share_log_id: number
  store_id: number
  is_bind_popups: number
}

const sharerEntry = storedText('share_user_id')
const inviterMobileEntry = storedText('invite_mobile')
const sourceEntry = storedText('source')
const itemEntry = storedText('item_id')
const activityEntries = { id: storedText('business_activity_id'), sign: storedText('business_activity_sign') }
/** The goods of the members' market that was scanned last. */
export const miniMallEntry = storedText('miniMall_goods_id')

function readScene({ content, source, item_id }: SceneReply): SceneRecord {
  const record: Record<string, unknown> = { source, item_id, ...safeParseJSON(content, {}) }
  const number = (name: string) => Number(record[name]) || 0
  return {
    item_id: number('item_id'),
    pid: number('pid'),
    share_user_id: number('share_user_id'),
    marketing_type: String(record.marketing_type ?? ''),
    source: number('source'),
    activity_id: number('activity_id'),
    id: number('id'),
    coupon_id: number('coupon_id'),
    coupon_share_log_id: number('coupon_share_log_id'),
    store_id: number('store_id'),
    is_bind_popups: number('is_bind_popups'),
  }
}

function keepSharer(id: unknown) {
  if (Number(id) > 0) sharerEntry.set(String(id))
}

/** Keeps what pages and calls want to know of the poster later. */
function keepScene({ pid, share_user_id, source, item_id }: SceneRecord, inviteMobile: string) {
  keepInviter(pid || share_user_id)
  keepSharer(share_user_id)
  inviterMobileEntry.set(inviteMobile)
  if (isInstallAddons('ShareRedpack')) sourceEntry.set(String(source))
  if (isInstallAddons('BusinessActivity')) {
    activityEntries.id.set(String(item_id))
    activityEntries.sign.set('0')
  }
  if (isInstallAddons('MiniMall')) miniMallEntry.set(String(item_id))
}

/** Keeps what a shared link or poster stood for: the kind of share, and the goods. */
export function keepShared({ source, itemId }: { source?: number; itemId: number }) {
  if (source) sourceEntry.set(String(source))
  itemEntry.set(String(itemId))
}

/** A poster that the mall couldn't be asked about yet: it is to count for its sharer all the same. */
const unreadScene = storedText('unreadScene')

async function readPoster(scene: string, options = {}) {
  const reply = await mallApi.poster.posterCodeDetail({ scene }, options)
  const record = readScene(reply)
  const { invite_mobile = '' } = safeParseJSON<{ invite_mobile?: string }>(reply.content, {})
  keepScene(record, String(invite_mobile))
  return record
}

/** Once the phone is connected again, and with each further page: the line may only have been bad. */
async function readUnread() {
  const scene = unreadScene.get()
  if (!scene) return
  unreadScene.remove()
  await readPoster(scene).catch((error: unknown) => keepUnread(scene, error))
}
function keepUnread(scene: string, error: unknown) {
  console.info('the scene leads nowhere', error)
  if (!(error instanceof NoReply)) return
  unreadScene.set(scene)
  window.addEventListener('online', readUnread, { once: true })
}

const scenes = new WeakMap<Address, Promise<SceneRecord | 'no'>>()

async function askForScene(address: Address, scene: string): Promise<SceneRecord | 'no'> {
  try {
    const record = await readPoster(scene, { showLoading: true })
    if (unreadScene.get() === scene) unreadScene.remove()
    return record
  } catch (error) {
    keepUnread(scene, error)
    // A page that is loaded again may find it.
    scenes.delete(address)
    if (error instanceof NoReply) throw error
    return 'no'
  }
}

function sceneOf(address: Address | undefined) {
  const scene = address?.query.scene
  if (!address || !scene) return Promise.resolve('no' as const)
  const asked = scenes.get(address) ?? askForScene(address, scene)
  scenes.set(address, asked)
  return asked
}

/** The address of the page that a component stands on, else of the page on top. */
export function visitedAddress() {
  const page = hasInjectionContext() ? inject(pageKey, undefined) : undefined
  return (page ?? pageStack().top)?.address
}

const sceneOrNone = (address: Address | undefined) => sceneOf(address).catch(() => 'no' as const)

/** What the poster or code that opened this page stands for; "no" when none did, or it isn't known. */
export function getScene(): Promise<SceneRecord | 'no'> {
  return sceneOrNone(visitedAddress())
}

/**
 * The same for a page that is nothing without it, to be asked with each load: a lost reply fails that load, and the next
 * one finds the scene after all. `const findScene = useScene()`
 */
export function useScene(): () => Promise<SceneRecord | 'no'> {
  const address = visitedAddress()
  return () => sceneOf(address)
}

/** Runs for each page that is opened: keeps who invited the person, whether a link, a share or a poster names them. */
export function enterPage(address: Address) {
  const { pid, share_user_id, gravenelId } = address.query
  const partner = isInstallAddons('Gravenel') ? gravenelId : undefined
  // Who names themselves now comes after whoever made the poster.
  if ([partner, pid, share_user_id].some(keepInviter)) unreadScene.remove()
  keepSharer(share_user_id)
  // Some add-ons read codes of their own under this name: their pages ask with `getScene` where they don't.
  if (address.query.scene && /^\/(pages|plugins)\//.test(address.route)) void sceneOrNone(address)
  else void readUnread()
}
