/** What a poster or code is asked for: `source` says what it leads to. */
export interface PosterQuery {
  source?: number | string
  goods_id?: number | string
  activity_id?: number | string
  active_id?: number | string
  extra?: { marketing_type?: string }
}

/** What a goods poster shows, and the page that its code opens. */
export interface PosterReply {
  qrcode_url: string
  share_title?: string
  share_img?: string
  price?: number | string
  original_price?: number | string
  avatar_url?: string
  nickname?: string
}

export interface SceneReply {
  /** JSON text of what the poster's maker kept in it. */
  content: string
  source?: number | string
  item_id?: number | string
}
