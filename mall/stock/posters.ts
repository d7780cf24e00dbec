import type { PosterQuery, SceneReply } from '@/utils/api/records/poster'
import { refuse, slice, type Mall } from '../engine'
import { demoPeople } from './people/people'

const { promoter } = demoPeople

/** An activity whose poster the promoter has hung up in the town: who scans its code is signed in. */
export const openingActivity = { id: 5001, scene: 'opening' }

/** Posters and codes that people have made, by the scene that stands in their picture. */
export class Posters {
  private readonly scenes = new Map<string, SceneReply>([
    [
      openingActivity.scene,
      { content: JSON.stringify({ pid: promoter.user_id }), source: 0, item_id: openingActivity.id },
    ],
  ])

  constructor(private readonly mall: Mall) {}

  make(
    { source = 3, goods_id, active_id, activity_id, extra, store_id }: PosterQuery & { store_id?: number },
    sharerId: number,
  ) {
    const scene = String(this.mall.nextId())
    const { marketing_type = 'mall' } = typeof extra === 'string' ? JSON.parse(extra) : (extra ?? {})
    const content = JSON.stringify({
      pid: sharerId,
      share_user_id: sharerId,
      marketing_type,
      activity_id,
      store_id,
    })
    this.scenes.set(scene, { content, source, item_id: goods_id ?? active_id })
    return scene
  }

  read(scene: string) {
    return this.scenes.get(scene) ?? refuse('海报已失效')
  }
}

export const posters = slice((mall) => new Posters(mall))
